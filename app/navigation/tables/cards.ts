import { onDemand } from '../../components/ui/page/onDemand.tsx'

// Several stacks have these, so that one comes back to where one was.
export const SavedCard = onDemand(
  async () => (await import('../../screens/Cards/PaymentMethodScreen.tsx')).PaymentMethodScreen,
)
export const NewCard = onDemand(
  async () => (await import('../../screens/Cards/AddPaymentMethodCardScreen.tsx')).AddPaymentMethodCardScreen,
)
export const CardChoice = onDemand(
  async () => (await import('../../screens/Cards/SelectPaymentMethodCardScreen.tsx')).SelectPaymentMethodCardScreen,
)
