import { useState } from 'react'
import { BookingBreakdown } from '../../../components/orders/BookingBreakdown.tsx'
import { BreakdownSkeleton } from '../../../components/orders/BreakdownSkeleton.tsx'
import { StatePill } from '../../../components/orders/StatePill.tsx'
import { UnreadDot } from '../../../components/orders/UnreadDot.tsx'
import { UserTypeSelector } from '../../../components/orders/UserTypeSelector.tsx'
import { Countdown } from '../../../components/ui/Countdown.tsx'
import { now } from '../../../device/clock'
import type { TxRole } from '../../../domain/orders/orderProcess.ts'
import type { LineItem } from '../../../domain/records/lineItems.ts'
import { Shown } from '../Shown.tsx'

const money = (amount: number) => ({ amount, currency: 'USD' })

const line = (code: string, amount: number, more: Partial<LineItem> = {}): LineItem => ({
  code: `line-item/${code}`,
  includeFor: ['customer', 'provider'],
  unitPrice: money(amount),
  quantity: 1,
  lineTotal: money(amount),
  reversal: false,
  ...more,
})

const order = (
  payin: number,
  payout: number,
  lineItems: LineItem[],
  lastTransition = 'transition/confirm-payment',
) => ({
  attributes: { lineItems, payinTotal: money(payin), payoutTotal: money(payout), lastTransition },
})

const units = line('units', 15_000, { unitPrice: money(5000), quantity: 3 })
const shipping = line('shipping-fee', 4500, { includeFor: ['customer'] })
const fees = [line('customer-commission', 1500), line('provider-commission', -500)]
const sale = order(21_000, 14_500, [units, shipping, ...fees])
const invoice = order(20_500, 16_500, [
  line('units', 5000, { unitPrice: money(2500), quantity: 2 }),
  line('extra-units::Philodendron Melanochrysum, the large one with four leaves', 12_500),
  line('extra-units::Sphagnum moss', 700, { quantity: 2 }),
  line('coupon-discount-SPRING', -1820),
  shipping,
])
const cancelled = order(
  0,
  0,
  [units, shipping, ...fees].flatMap(one => [one, { ...one, lineTotal: money(-one.lineTotal.amount), reversal: true }]),
  'transition/cancel',
)
const broken = order(21_000, 14_500, [shipping])

const title = 'Philodendron Pink Princess 🌱'

const Sides = ({ isOrder }: { isOrder: boolean }) => {
  const [role, setRole] = useState<TxRole>('customer')
  return <UserTypeSelector asUserType={role} setAsUserType={setRole} isOrder={isOrder} />
}

export const Orders = () => (
  <>
    <Shown as="what was bought or sold, whom one writes to, news" row>
      <Sides isOrder />
      <Sides isOrder={false} />
      <UnreadDot />
    </Shown>
    <Shown as="how a purchase stands" row>
      <StatePill color="PRIMARY_DARK" text="Pending payment" />
      <StatePill color="SUCCESS_DARK" text="Purchased" />
    </Shown>
    <Shown as="time to decide: days, hours, over">
      {[60, 5, -1].map(hours => (
        <Countdown key={hours} label="It will expire in " end={now() + hours * 3_600_000} />
      ))}
    </Shown>
    <Shown as="what the buyer pays">
      <BookingBreakdown transaction={sale} listingTitle={title} alwaysOpen primary />
    </Shown>
    <Shown as="what the seller earns">
      <BookingBreakdown transaction={sale} listingTitle={title} alwaysOpen primary currentUserIsProvider />
    </Shown>
    <Shown as="several plants, a discount">
      <BookingBreakdown transaction={invoice} listingTitle={title} alwaysOpen primary />
    </Shown>
    <Shown as="cancelled, fees paid back">
      <BookingBreakdown transaction={cancelled} listingTitle={title} alwaysOpen primary />
    </Shown>
    <Shown as="opens and closes">
      <BookingBreakdown transaction={sale} listingTitle={title} primary />
    </Shown>
    <Shown as="an offer, without title">
      <BookingBreakdown transaction={sale} listingTitle="Your offer" alwaysOpen hideTitle />
    </Shown>
    <Shown as="on its way">
      <BreakdownSkeleton />
    </Shown>
    <Shown as="lines that contradict each other: nothing, and a report">
      <BookingBreakdown transaction={broken} listingTitle={title} alwaysOpen primary />
    </Shown>
  </>
)
