import { StripeProvider } from '@stripe/stripe-react-native'
import { settings } from '../../settings.ts'
import { PAYMENT_RETURN } from './paymentReturn'

export const PaymentProvider = ({ children }: { children: React.ReactElement }) => (
  <StripeProvider
    publishableKey={settings.paymentPublishableKey}
    merchantIdentifier="merchant.com.fernquill.app.fernquill"
    urlScheme={PAYMENT_RETURN}
  >
    {children}
  </StripeProvider>
)
