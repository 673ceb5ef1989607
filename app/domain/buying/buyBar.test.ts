import { expect, test } from 'vitest'
import type { ListingData } from '../records/listingData.ts'
import { type BuyBar, getBuyBar, type Situation } from './buyBar.ts'

/** A plant on sale with three in stock, seen by a buyer. */
const seen = (changes: Partial<Situation> = {}): Situation => ({
  listing: plant(),
  isSignedIn: true,
  userId: 'iris',
  hasPrice: true,
  isBookingRead: true,
  isPaidInvoice: false,
  isPriceSettled: true,
  hasAuctionEnded: false,
  ...changes,
})
const plant = (publicData: ListingData = {}, quantity: number | undefined = 3, changes = {}) => ({
  authorId: 'rowan',
  state: 'published',
  publicData: { type: 'sell', ...publicData } as ListingData,
  currentStock: quantity === undefined ? undefined : { quantity },
  ...changes,
})
const noRecord = { ...plant(), currentStock: undefined }
const auction = (data: ListingData = {}, quantity = 1) =>
  plant({ type: 'auction', canMakeOffers: false, ...data }, quantity)
const ordered = (transition: string, quantity = 1) => ({
  attributes: {
    lastTransition: `transition/${transition}`,
    lineItems: [{ code: 'line-item/units', quantity }] as never,
  },
})

const agreed = (transition: string) => ({ _id: 'o', ...ordered(transition) })

const buy = (left: string, quantity: number | 'ask', more = {}) => ({
  kind: 'buy',
  left,
  quantity,
  hasPayInFour: false,
  ...more,
})
const frame = { kind: 'frame', hasPayInFour: false }

test.each<[string, Partial<Situation>, object]>([
  ['one’s own plant', { userId: 'rowan' }, { kind: 'none' }],
  ['a plant that is being read', { listing: undefined }, frame],
  ['a plant of which only a list has told', { listing: plant({}, 3, { state: undefined }) }, frame],
  ['a person whose record is on its way', { userId: '' }, frame],
  [
    'a plant that its seller closed',
    { listing: plant({}, 3, { isClosed: true }) },
    { kind: 'closed', left: 'nothing' },
  ],
  [
    'a deleted plant',
    { listing: plant({}, 3, { state: undefined, deleted: true }) },
    { kind: 'closed', left: 'nothing' },
  ],

  ['several, with offers', {}, buy('offer', 'ask')],
  ['several, for a visitor', { isSignedIn: false, userId: '' }, buy('offer', 'ask')],
  ['one left', { listing: plant({}, 1) }, buy('offer', 1)],
  ['sold out', { listing: plant({}, 0) }, { kind: 'soldOut', left: 'offer' }],
  ['no stock record', { listing: noRecord }, { kind: 'unavailable', left: 'offer' }],
  ['no price', { hasPrice: false }, { kind: 'unavailable', left: 'offer' }],
  ['a price that may still rise', { isPriceSettled: false }, frame],
  ['several, without offers', { listing: plant({ canMakeOffers: false }) }, buy('price', 'ask')],
  ['sold out, without offers', { listing: plant({ canMakeOffers: false }, 0) }, { kind: 'soldOut', left: 'price' }],
  ['an invoice', { listing: plant({ isQuickSell: true }, 4) }, buy('price', 4)],
  [
    'an invoice that one has paid',
    { listing: plant({ isQuickSell: true }, 0), isPaidInvoice: true },
    { kind: 'paid', left: 'price' },
  ],
  [
    'the same once its seller has taken it off their list',
    { listing: plant({ isQuickSell: true }, 0, { isClosed: true }), isPaidInvoice: true },
    { kind: 'paid', left: 'price' },
  ],
  [
    'an invoice that somebody else pays',
    { listing: plant({ isQuickSell: true }, 0), hasPrice: false },
    { kind: 'soldOut', left: 'nothing' },
  ],

  ['an auction', { listing: auction(), isPriceSettled: false }, { kind: 'bid', left: 'standingBid' }],
  ['an auction past its end', { listing: auction(), hasAuctionEnded: true }, { kind: 'closed', left: 'standingBid' }],
  ['an auction of a show', { listing: auction({ liveId: 'l' }) }, { kind: 'inShow', left: 'nothing', liveId: 'l' }],
  ['one that somebody has won', { listing: auction({ liveId: 'l' }, 0) }, { kind: 'closed', left: 'nothing' }],

  [
    'an auction that was won',
    { listing: auction({}, 0), hasAuctionEnded: true, bookingId: 'o', booking: ordered('request-payment-after-bid') },
    buy('standingBid', 1, { bookingId: 'o' }),
  ],
  [
    'an auction that was won in a show',
    { listing: auction({ liveId: 'l' }, 0), bookingId: 'o', booking: ordered('request-payment-after-bid') },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  [
    'an accepted offer for the last one',
    { listing: plant({}, 0, { isClosed: true }), bookingId: 'o', booking: ordered('provider-accept-offer') },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  [
    'an offer that may have been accepted since its order was stored',
    { bookingId: 'o', booking: ordered('negotiate-amount'), isBookingRead: false },
    frame,
  ],
  ['an order of which nothing is known yet', { bookingId: 'o', canBuyOffer: true, isBookingRead: false }, frame],
  [
    'an accepted offer, before its order is read again',
    { bookingId: 'o', booking: ordered('provider-accept-offer'), isBookingRead: false },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  [
    'an order to pay, for whoever has yet to sign in',
    { bookingId: 'o', canBuyOffer: true, isBookingRead: false, isSignedIn: false, userId: '' },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  ['somebody else’s order', { bookingId: 'o', canBuyOffer: true }, buy('offer', 'ask')],
  [
    'an order of two that was not paid',
    { bookingId: 'o', canBuyAuction: true, booking: ordered('request-payment', 2) },
    buy('agreedPrice', 2, { bookingId: 'o' }),
  ],
  [
    'an order whose payment began on a page of its own',
    { bookingId: 'o', canBuyOffer: true, booking: ordered('request-payment-sync') },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  [
    'an auction that was won, opened by a plain link',
    { listing: auction({}, 0), hasAuctionEnded: true, agreed: agreed('request-payment-after-bid') },
    buy('standingBid', 1, { bookingId: 'o' }),
  ],
  [
    'an accepted offer for the last one, opened by a plain link',
    { listing: plant({}, 0), agreed: agreed('provider-accept-offer') },
    buy('agreedPrice', 1, { bookingId: 'o' }),
  ],
  ['an accepted offer where more are left', { agreed: agreed('provider-accept-offer') }, buy('offer', 'ask')],
  [
    'an auction that ended below the reserve',
    { listing: auction({}, 0), hasAuctionEnded: true, agreed: agreed('request-payment-after-reserve-bid') },
    { kind: 'closed', left: 'standingBid' },
  ],
  [
    'an order that is paid',
    { bookingId: 'o', canBuyOffer: true, booking: ordered('confirm-payment') },
    buy('offer', 'ask'),
  ],
])('%s', (_, changes, bar) => expect(getBuyBar(seen(changes))).toEqual(bar))

test.each<[string, Partial<Situation>, boolean]>([
  ['a plant on sale', {}, true],
  ['a plant that nobody knows the buyer of yet', { userId: '' }, true],
  ['a sold-out plant', { listing: plant({ canPayWithKlarna: true }, 0) }, false],
  [
    'an invoice without stock',
    { listing: { ...plant({ isQuickSell: true, canPayWithKlarna: true }), currentStock: undefined } },
    false,
  ],
  ['an auction past its end', { listing: auction({ canPayWithKlarna: true }), hasAuctionEnded: true }, false],
])('paying later is offered where one can buy: %s', (_, changes, isOffered) => {
  const bar: BuyBar & { hasPayInFour?: boolean } = getBuyBar(
    seen({ listing: plant({ canPayWithKlarna: true }), ...changes }),
  )
  expect(bar.hasPayInFour ?? false).toBe(isOffered)
})
