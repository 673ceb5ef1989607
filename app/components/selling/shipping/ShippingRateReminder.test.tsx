/*
 * Puts a user with a given plan into the store and checks which text and button the reminder
 * shows.
 */
import { render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { updateRecords } from '../../../store/entities.ts'
import { createAppStore } from '../../../store/store.ts'
import { ShippingRateReminder } from './ShippingRateReminder.tsx'

// The third row has a premium plan but no customer id, and expects the text for sellers without a
// plan. In the last one nothing is drawn, hence no button.
test.each([
  ['premiumPlan', 'cus_1', /^As a Verified Plan Seller/, 'Benefits 🚀'],
  ['starterPlan', 'cus_1', /^Starter Plan Members.*Verified Plan Buyers/, 'Upgrade 🚀'],
  ['premiumPlan', undefined, /^Starter Plan Buyers/, 'Upgrade 🚀'],
  ['internationalSellerPlan', 'cus_1', /^$/, undefined],
])('with the %s of customer %s a seller reads %s', (membershipPlanId, stripeCustomerId, text, button) => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ privateData: { membershipPlanId, stripeCustomerId } }) }))
  const { container } = render(<ShippingRateReminder />, { wrapper: props => <Provider store={store} {...props} /> })
  // The first 'UPS' is taken out, since the text of the mark can stand before the sentence that
  // the pattern expects at the very start.
  expect(container.textContent?.replace('UPS', '')).toMatch(text)
  expect(screen.queryByRole('button')?.textContent).toBe(button)
})
