import { expect, test } from 'vitest'
import { follow } from '../formValues.ts'
import { changesOfPlant } from './nextRecord.ts'
import { choicesOf, enteredPlant, livePlantOf, newPlant } from './plantForm.ts'
import { getLiveListingValues } from './plantValues.ts'

const typed = { ...newPlant, label: ' Monstera  deliciosa Thai ', amount: '25', auctionTimer: '240' }

test('a plant is listed as it was typed, by its genus and the rest of its name', () => {
  expect(getLiveListingValues(livePlantOf('show', typed))).toMatchObject({
    title: 'Monstera deliciosa Thai 🌱',
    price: { amount: 2500 },
    publicData: { genus: 'monstera', species: 'deliciosa Thai', currentAmount: 2500, auctionTimer: '240' },
  })
})

test('a plant that is opened and saved without a change is told without one', () => {
  const added = livePlantOf('show', typed)
  const { title, price } = getLiveListingValues(added)
  const record = { listingId: 'a', title, price: price!.amount, quantity: 1, isAuction: true, auctionTimer: 240 }
  expect(changesOfPlant(added, livePlantOf('show', enteredPlant({ ...record, shippingSize: 'medium' })))).toEqual({})
})

test('the next plant begins with the choices of the last one, never with its name, price, number or photo', () => {
  const sold = { ...typed, type: 'sell', quantity: 7, shippingSize: 'large' } as const
  expect(follow(choicesOf(sold), newPlant).values).toEqual({
    ...newPlant,
    type: 'sell',
    auctionTimer: '240',
    shippingSize: 'large',
  })
})
