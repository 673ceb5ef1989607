import { expect, test } from 'vitest'
import { mergeListings } from '../../domain/listings/mergeListings.ts'
import type { Listing, MyUser } from '../../domain/records/records.ts'
import { feesLoaded } from '../app.ts'
import { updateRecords } from '../entities.ts'
import type { RootState } from '../root.ts'
import { after, applied, initialState } from '../testState.ts'
import { selectUser, selectUserFreePods } from '../users/userSelectors.ts'
import * as select from './listingSelectors.ts'

const plant = (id: string, values: Partial<Listing> = {}): Listing => ({
  _id: id,
  id: { uuid: id },
  name: `Monstera ${id}`,
  authorId: 'rowan',
  price: { amount: 5000, currency: 'USD' },
  publicData: { type: 'sell', location: { city: 'Portland', state: 'OR' } },
  metadata: {},
  ...values,
})
const table = (...listings: Listing[]) => Object.fromEntries(listings.map(listing => [listing._id, listing]))
const listingsRead = (...listings: Listing[]) =>
  updateRecords({ listings: now => mergeListings(now, table(...listings)) })
const signedIn = (myUser: MyUser) => updateRecords({ myUser: () => myUser })
const fees = { fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }

test('of 1,000 listings read again with one changed, one card is new', () => {
  const listings = Array.from({ length: 1000 }, (_, i) => plant(String(i)))
  const cardsIn = (state: RootState) => select.listingCardDataSelector(Object.values(state.entities.listings))
  const state = after(listingsRead(...listings))
  const later = applied(
    state,
    listingsRead(...structuredClone(listings).with(7, plant('7', { price: { amount: 6000, currency: 'USD' } }))),
  )
  const before = cardsIn(state)
  expect(cardsIn(later).flatMap((card, i) => (card === before[i] ? [] : [card.currentAmount]))).toEqual([6000])
  expect(select.selectListingCard('8')(later)).toBe(before[8])
})

test('a card of a bare listing', () => {
  const state = after(listingsRead({ _id: 'bare', id: { uuid: 'bare' }, publicData: {}, metadata: {} }))
  expect(select.selectListingCard('bare')(state)).toMatchObject({
    image: '',
    inStock: true,
    currentAmount: 100,
    hasFullFeesForSeller: false,
    isQuickSell: false,
  })
  expect(select.selectListingCard('none')(state)).toBeUndefined()
})

test('the price follows the buyer: fees and a country that come late correct it', () => {
  const price = select.selectBuyerPrice('1')
  const unpriced = after(listingsRead(plant('1')))
  const domestic = applied(unpriced, feesLoaded(fees))
  const abroad = applied(domestic, signedIn({ id: 'maple', protectedData: { country: 'CA' } }))
  expect([unpriced, domestic, abroad].map(state => price(state)?.amount)).toEqual([5000, 5400, 5000])
})

test('whose listing it is, and what the person offered', () => {
  const state = after(
    signedIn({ id: 'iris' }),
    listingsRead(
      plant('own', { authorId: 'iris' }),
      plant('other', { publicData: { offersByCustomers: { iris: { transactionId: 'tx' } } } }),
    ),
  )
  const of = (id: string) => [select.selectOwnToCurrentUser(id)(state), select.selectCurrentUserOffer(id)(state)]
  expect(of('own')).toEqual([true, null])
  expect(of('other')).toEqual([false, { transactionId: 'tx' }])
  expect(select.selectOwnToCurrentUser('none')(initialState)).toBe(false)
})

test('free live time is known of oneself only', () => {
  const state = after(signedIn({ id: 'holly', privateData: { userFreePods: 2 } }))
  expect(['holly', 'rowan'].map(id => selectUserFreePods(id)(state))).toEqual([2, 0])
})

test('what is worked out stays the same object until its records change, else screens draw without end', () => {
  const state = after(
    listingsRead(plant('1', { publicData: { currentAmount: 700 } })),
    updateRecords({ users: () => ({ rowan: { _id: 'rowan', displayName: 'Rowan H' } }) }),
    feesLoaded(fees),
  )
  const later = applied(state, listingsRead(plant('2')))
  const { selectImages, selectShippingPackage, selectAuthorInfo, selectListingPrice, selectBuyerPrice } = select
  for (const selector of [selectImages, selectShippingPackage, selectAuthorInfo, selectListingPrice, selectBuyerPrice])
    for (const id of ['1', 'none']) expect(selector(id)(later)).toBe(selector(id)(state))
  for (const id of ['rowan', 'none']) expect(selectUser(id)(later)).toBe(selectUser(id)(state))
})
