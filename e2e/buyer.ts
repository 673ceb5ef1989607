import type { Page } from '@playwright/test'
import { type Control, expect, push } from './app.ts'

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
export const heading = (page: Page, name: string) => page.getByRole('heading', { name })

export async function openPlant(page: Page, control: Control, listing: string) {
  const { listings } = await control.names()
  await page.goto(`/l/${listings[listing]}`)
}

/** As far as the payment, for somebody who has saved an address. */
export async function toPayment(page: Page, control: Control, listing = 'single') {
  await openPlant(page, control, listing)
  await button(page, /^Buy/).click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
}

/** A screen to which no button leads yet. */
export async function openByPush(page: Page, screenNavigation: string, params: object) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).waitFor()
  await push(page, 'click', { additionalData: { screenNavigation, navigationParams: JSON.stringify(params) } })
}

/** The payment of a won auction or an accepted offer; answers the order as it was before. */
export async function openOrderToPay(page: Page, control: Control, name: string) {
  const { orders } = await control.names()
  const order = (await control.data('orders')).find(({ id }) => id === orders[name])!
  await openByPush(page, 'Checkout', { listingId: order.listingId, bookingId: order.id })
  return order
}

export async function chooseSavedCard(page: Page) {
  await button(page, 'Select a payment method').click()
  await page.getByRole('radio').first().click()
}

export async function placeOrder(page: Page) {
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
}

/** The bank refuses the next card. */
export async function payInVain(page: Page, control: Control) {
  await chooseSavedCard(page)
  await control.fail({ path: '*/payment_intents/*/confirm', decline: 'do_not_honor' })
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toContainText('Your card was declined')
}

/** Watches what somebody orders from now on. */
export async function newOrdersOf(control: Control, username: string) {
  const { length } = await control.boughtBy(username)
  return async () => (await control.boughtBy(username)).slice(length)
}

/** Iris reads that the plant is hers; there is one order of it, paid once. */
export async function isBoughtOnce(page: Page, control: Control) {
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  const { listings } = await control.names()
  const orders = (await control.boughtBy('iris')).filter(({ listingId }) => listingId === listings.single)
  expect(orders).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
}
