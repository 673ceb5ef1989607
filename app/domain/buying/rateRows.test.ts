import { expect, test } from 'vitest'
import { getRateRows } from './rateRows.ts'

const ups = { object_id: 'ups', amount: '45.00', servicelevel: { token: 'ups_ground' } }
const post = { object_id: 'usps', amount: '12.50', servicelevel: { token: 'priority' } }
const on = (membershipPlanId: string) => ({ privateData: { stripeCustomerId: 'cus_1', membershipPlanId } })
const plain = { rates: [ups, post], isDomesticShipping: true, buyer: {}, isFree: false }

test.each([
  ['without a plan', {}, [29.99, 35.99, 'ups', 'usps']],
  ['on the starter plan', { buyer: on('starterPlan') }, [29.99, 'ups', 'usps']],
  ['on the best plan', { buyer: on('premiumPlan') }, ['ups', 'usps']],
  [
    'a plan that has no customer',
    { buyer: { privateData: { membershipPlanId: 'premiumPlan' } } },
    [29.99, 35.99, 'ups', 'usps'],
  ],
  ['of a verified seller', { listing: { verified: true } }, ['ups', 'usps']],
  ['of a starter', { listing: { starter: true } }, [29.99, 'ups', 'usps']],
  ['without better prices', { noPromo: true }, ['ups', 'usps']],
  ['without flat rates', { hasNoFlatRates: true }, ['ups', 'usps']],
  ['paid by the seller', { isFree: true }, ['ups', 'usps']],
  ['by post alone', { rates: [post] }, ['usps']],
  ['abroad', { isDomesticShipping: false }, ['ups', 'usps', 'exporter']],
  ['nothing to be had', { rates: [] }, []],
])('the rates %s', (_, facts, expected) => {
  const rows = getRateRows({ ...plain, ...facts })
  const shown = rows.map(row =>
    row.kind === 'exporter' ? row.kind : row.kind === 'member' ? row.amount : row.rate.object_id,
  )
  expect(shown).toEqual(expected)
})
