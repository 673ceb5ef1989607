import { StripeProvider } from '@stripe/stripe-react-native'
import { settings } from '../settings.ts'

export const PaymentProvider = ({ children }: { children: React.ReactElement }) => (
  <StripeProvider
    publishableKey={settings.paymentPublishableKey}
    merchantIdentifier="merchant.com.fernquill.app.fernquill"
    urlScheme="fernquill.me://stripe-redirect"
  >
    {children}
  </StripeProvider>
)
