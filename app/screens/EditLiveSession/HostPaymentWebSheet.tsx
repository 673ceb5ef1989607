/** The page on which a host sets up their payout account. */
export const HostPaymentWebSheet = () => null
