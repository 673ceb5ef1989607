/*
 * Checks which cards are offered for combinations of saved cards and an earlier choice, including
 * their order.
 */
import { expect, test } from 'vitest'
import { cardsToChoose } from './cardsToChoose.ts'

const card = { brand: 'visa', last4Digits: '4242' }
/**
 * The two ids differ on purpose of the check: a choice must carry 'pm_saved', not 'record'.
 */
const saved = { id: 'record', stripePaymentMethodId: 'pm_saved', card }
const choice = { id: 'pm_saved', card }
const typed = { id: 'pm_new', paymentMethodId: 'pm_new', card: { last4: '4444' }, isUsingNewCard: true }

test.each([
  ['nothing', undefined, undefined, []],
  ['a saved card', [saved], false, [choice]],
  ['the saved card, chosen earlier', [saved], choice, [choice]],
  ['none that is saved no more', undefined, choice, []],
  ['one typed in beside it', [saved], typed, [choice, typed]],
  ['only one typed in', undefined, typed, [typed]],
] as const)('offers %s', (_, cards, selected, offered) => {
  expect(cardsToChoose(cards, selected)).toEqual(offered)
})
