import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { reportError } from '../../device/monitoring/crash'
import type { LineItem } from '../../domain/records/lineItems.ts'
import type { OrderLike } from '../../domain/records/records.ts'
import { BookingBreakdown } from './BookingBreakdown.tsx'

vi.mock('../../device/monitoring/crash', () => ({ reportError: vi.fn() }))
beforeEach(() => vi.clearAllMocks())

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
const reversed = { reversal: true }
const decimal = (value: string) => ({ quantity: { _sdkType: 'BigDecimal', value } as const })

const order = (lineItems: LineItem[], ...history: string[]): OrderLike => {
  const transitions = history.map(name => ({ transition: `transition/${name}`, createdAt: new Date(0), by: 'system' }))
  const attributes = { transitions, lastTransition: transitions.at(-1)?.transition }
  return { attributes: { ...attributes, lineItems, payinTotal: money(9900), payoutTotal: money(8800) } }
}

const rowsFor = (side: 'buyer' | 'seller', transaction: OrderLike) => {
  const { unmount } = render(
    <BookingBreakdown
      transaction={transaction}
      currentUserIsProvider={side === 'seller'}
      listingTitle="Fern"
      alwaysOpen
    />,
  )
  const rows = screen.getAllByRole('row').map(row => [...row.children].map(cell => cell.textContent).join(' = '))
  unmount()
  return rows
}

const fee = line('provider-commission', 0)

test.each<[string, LineItem[], buyer: string[], seller: string[]]>([
  [
    'fees and shipping belong to one side, in the order of the rows',
    [
      line('shipping-fee', 4500, { includeFor: ['customer'] }),
      line('provider-commission', -500),
      line('customer-commission', 1500),
      line('units', 15_000, { quantity: 3 }),
    ],
    ['Fern (x3) = $150.00', 'Service fees = $15.00', 'Shipping fees = $45.00'],
    ['Fern (x3) = $150.00', 'Service fees = -$5.00'],
  ],
  [
    'extras keep their order, a discount is the buyer’s',
    [
      line('units', 5000, decimal('2')),
      line('extra-units::Gift wrap::red', 300),
      line('extra-units::Moss', 800, decimal('4')),
      line('extra-units::Moss', -800, reversed),
      line('coupon-discount-SPRING', -530),
      fee,
    ],
    ['Fern (x2) = $50.00', 'Gift wrap = $3.00', 'Moss (x4) = $8.00', 'Moss = -$8.00', 'Discount SPRING = -$5.30'],
    ['Fern (x2) = $50.00', 'Gift wrap = $3.00', 'Moss (x4) = $8.00', 'Moss = -$8.00', 'Service fees = $0.00'],
  ],
  [
    'each side sees its own fee come back',
    [
      line('units', 0, { quantity: 0 }),
      line('customer-commission', -1500, reversed),
      line('customer-commission', 1500),
      line('provider-commission', -500),
      line('provider-commission', 500, reversed),
      line('shipping-fee', 0, { quantity: 0 }),
    ],
    ['Service fees = $15.00', 'Refund service fees = -$15.00'],
    ['Service fees = -$5.00', 'Refund service fees = $5.00'],
  ],
  [
    'what was paid for the plants and their way comes back',
    [
      line('units', 28_000),
      line('units', -28_000, reversed),
      line('provider-commission', -500),
      line('provider-commission', 500, reversed),
      line('shipping-fee', 1250, { includeFor: ['customer'] }),
      line('shipping-fee', -1250, { includeFor: ['customer'], reversal: true }),
    ],
    ['Fern = $280.00', 'Shipping fees = $12.50', 'Refund = -$292.50'],
    ['Fern = $280.00', 'Service fees = -$5.00', 'Refund service fees = $5.00', 'Refund = -$280.00'],
  ],
])('%s', (_, lines, buyer, seller) => {
  expect(rowsFor('buyer', order(lines))).toEqual([...buyer, 'Total price = $99.00'])
  expect(rowsFor('seller', order(lines))).toEqual([...seller, "You'll earn = $88.00"])
})

test('the total of a seller tells how far the order has come', () => {
  const total = (...history: string[]) => rowsFor('seller', order([line('units', 9000), fee], ...history)).at(-1)
  expect(total('confirm-payment', 'cancel')).toBe('Total price = $88.00')
  expect(total('request-payment', 'expire-payment')).toBe('You would have earned = $88.00')
  expect(total('mark-delivered', 'dispute', 'cancel-from-disputed')).toBe('You earned = $88.00')

  const offer = order([line('units', 9000), fee], 'negotiate-amount')
  const since = (days: number) => ({
    attributes: { ...offer.attributes, lastTransitionedAt: new Date(Date.now() - days * 86_400_000) },
  })
  expect(rowsFor('seller', since(2)).at(-1)).toBe("You'll earn = $88.00")
  expect(rowsFor('seller', since(4)).at(-1)).toBe('You would have earned = $88.00')
})

const mustBe = (sign: string) => `Commission should be present and the value should be zero or ${sign}`

test.each<[string, isSeller: boolean, LineItem[], string]>([
  ['nothing bought', false, [fee], 'LineItemUnitPrice: lineItem (line-item/units) missing'],
  ['a negative fee for the buyer', false, [line('units', 1), line('customer-commission', -1)], mustBe('positive')],
  ['no fee for the seller', true, [line('units', 1)], mustBe('negative')],
  ['a positive fee for the seller', true, [line('units', 1), line('provider-commission', 1)], mustBe('negative')],
])('%s is reported once and leaves the breakdown out', (_, isSeller, lines, message) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const draw = () => (
    <BookingBreakdown transaction={order(lines)} currentUserIsProvider={isSeller} listingTitle="Fern" alwaysOpen />
  )
  const { container, rerender } = render(draw())
  rerender(draw())
  expect(container.textContent).toBe('')
  expect(vi.mocked(reportError).mock.calls).toEqual([[new Error(message)]])
  expect(log).toHaveBeenCalledTimes(message.startsWith('Commission') ? 1 : 0)
  log.mockRestore()
})

test('an order without a price shows nothing and is no fault', () => {
  const enquiry = { attributes: { lineItems: [], payinTotal: undefined, payoutTotal: undefined } }
  for (const transaction of [undefined, {}, { attributes: {} }, enquiry]) {
    const { container } = render(<BookingBreakdown transaction={transaction} listingTitle="Fern" />)
    expect(container.textContent).toBe('')
  }
  expect(reportError).not.toHaveBeenCalled()
})

test('the lines open and close, the total always shows', () => {
  render(<BookingBreakdown transaction={order([line('units', 9000), fee])} listingTitle="Fern" />)
  expect(screen.getAllByRole('row')).toHaveLength(1)
  fireEvent.click(screen.getByRole('button', { name: 'See order summary' }))
  expect(screen.getByRole('heading').textContent).toBe('Order summary')
  expect(screen.getAllByRole('row')).toHaveLength(2)
  fireEvent.click(screen.getByRole('button', { name: 'See less' }))
  expect(screen.getAllByRole('row')).toHaveLength(1)
})
