/** Who pays on a page outside of the app comes back by it; the provider's engine writes more behind it. */
export const PAYMENT_RETURN = 'fernquill.me://stripe-redirect'
