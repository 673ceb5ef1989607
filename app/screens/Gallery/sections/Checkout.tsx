import { DeliveryAddressSummary } from '../../../components/checkout/DeliveryAddressSummary.tsx'
import { ShippingRateSummary } from '../../../components/checkout/ShippingRateSummary.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const rate = {
  amount: '12.5',
  provider_image_200: settings.defaultPhotoUrl,
  servicelevel: { name: 'Priority Mail' },
  duration_terms: 'Delivery in 1 to 3 business days.',
}

export const Checkout = () => (
  <>
    <Shown as="where it is sent">
      <DeliveryAddressSummary
        street="708 Maple Lane, the house behind the old greenhouse"
        name="Iris Bennett"
        phone="+1 202 555 0143"
      />
    </Shown>
    <Shown as="without a street">
      <DeliveryAddressSummary name="Iris Bennett" phone="+1 202 555 0143" />
    </Shown>
    <Shown as="how it is sent">
      <ShippingRateSummary isDomestic rate={rate} />
    </Shown>
    <Shown as="the seller pays the shipping">
      <ShippingRateSummary isDomestic isFree rate={rate} />
    </Shown>
    <Shown as="abroad">
      <ShippingRateSummary isDomestic={false} rate={{ ...rate, isIntlShipping: true }} />
    </Shown>
    <Shown as="no rate">
      <ShippingRateSummary isDomestic />
    </Shown>
  </>
)
