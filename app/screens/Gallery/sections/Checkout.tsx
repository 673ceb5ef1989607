import { ActionsRequired } from '../../../components/buying/ActionsRequired.tsx'
import { DeliveryAddressSummary } from '../../../components/buying/DeliveryAddressSummary.tsx'
import { RateRowCard } from '../../../components/buying/RateRowCard.tsx'
import { ShippingRateSummary } from '../../../components/buying/ShippingRateSummary.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const rate = {
  amount: '12.5',
  provider_image_200: settings.defaultPhotoUrl,
  servicelevel: { name: 'Priority Mail' },
  duration_terms: 'Delivery in 1 to 3 business days.',
}

const oneDay = { ...rate, object_id: 'ups', servicelevel: { token: 'ups_ground' }, isFlatRate: true, plan: 'freePlan' }
const member = { kind: 'member', rate: oneDay, plan: 'premiumPlan', amount: 29.99 } as const
const doNothing = () => {}
const card = {
  row: { kind: 'rate', rate: oneDay },
  isDomestic: true,
  isMember: false,
  onSelect: doNothing,
  onOtherAddress: doNothing,
} as const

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
    <Shown as="a rate to choose">
      <RateRowCard {...card} />
    </Shown>
    <Shown as="a rate for members">
      <RateRowCard {...card} row={member} />
    </Shown>
    <Shown as="a rate that the seller pays">
      <RateRowCard {...card} isFree />
    </Shown>
    <Shown as="a rate in a live show">
      <RateRowCard {...card} isLive />
    </Shown>
    <Shown as="an exporter of one’s own">
      <RateRowCard {...card} isDomestic={false} row={{ kind: 'exporter' }} />
    </Shown>
    <Shown as="what is missing for a bid or an offer">
      <ActionsRequired listingId="none" />
    </Shown>
  </>
)
