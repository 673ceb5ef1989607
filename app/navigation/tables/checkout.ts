import { onDemand } from '../../components/onDemand.tsx'

// The listing's stack and the one of discovery have these. Who looks at a plant may soon buy it.
export const AddressStep = onDemand(
  async () => (await import('../../screens/Checkout/CheckoutScreenContainer.tsx')).CheckoutScreenContainer,
)
export const RateStep = onDemand(
  async () => (await import('../../screens/Checkout/ShippingRatesScreen.tsx')).ShippingRatesScreen,
)
export const MessageStep = onDemand(
  async () => (await import('../../screens/Checkout/MessageScreen.tsx')).MessageScreen,
)
export const PaymentStep = onDemand(
  async () => (await import('../../screens/Checkout/PaymentScreen.tsx')).PaymentScreen,
)

/** Another plant may be bought over one that is. */
export const stepOf = { idOf: ({ purchaseId = '' }: { purchaseId?: string }) => purchaseId }
