import type { Page } from '@playwright/test'
import { type Control, expect, push } from './app.ts'

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
export const heading = (page: Page, name: string) => page.getByRole('heading', { name })

export async function openPlant(page: Page, control: Control, listing: string) {
  const { listings } = await control.names()
  await page.goto(`/l/${listings[listing]}`)
}

export async function startToBuy(page: Page, control: Control, listing = 'single') {
  await openPlant(page, control, listing)
  await button(page, /^Buy/).click()
}

/** As far as the payment, for somebody who has saved an address. */
export async function toPayment(page: Page, control: Control, listing = 'single') {
  await startToBuy(page, control, listing)
  await button(page, 'Select USPS Priority Mail $12.50').click()
}

/** A screen to which no button leads yet, over whatever lies open. */
export const openOver = (page: Page, screenNavigation: string, params: object = {}) =>
  push(page, 'click', { additionalData: { screenNavigation, navigationParams: JSON.stringify(params) } })

/** The same in an app that has just started. */
export async function openByPush(page: Page, screenNavigation: string, params: object = {}) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).waitFor()
  await openOver(page, screenNavigation, params)
}

/** The payment of a won auction or an accepted offer; answers the order as it was before. */
export async function openOrderToPay(page: Page, control: Control, name: string, open = openByPush) {
  const { orders } = await control.names()
  const order = (await control.data('orders')).find(({ id }) => id === orders[name])!
  await open(page, 'Checkout', { listingId: order.listingId, bookingId: order.id })
  return order
}

export async function chooseSavedCard(page: Page) {
  await button(page, 'Select a payment method').click()
  await page.getByRole('radio').first().click()
}

export async function payWithSavedCard(page: Page) {
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
}

/** All is chosen for somebody with a saved address and card, and only the order is still to be placed. */
export async function readyToPay(page: Page, control: Control) {
  await toPayment(page, control)
  await chooseSavedCard(page)
}

/** As far as a payment that the bank refuses. */
export async function payInVain(page: Page, control: Control) {
  await readyToPay(page, control)
  await control.fail({ path: '*/payment_intents/*/confirm', decline: 'do_not_honor' })
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toContainText('Your card was declined')
}

/** What somebody has ordered of a plant, and what was taken for it. */
export async function ordersOf(control: Control, plant: string, username = 'iris') {
  const { listings } = await control.names()
  return (await control.boughtBy(username)).filter(({ listingId }) => listingId === listings[plant])
}

/** The buyer reads that the plant is theirs; there is one order of it, paid once. */
export async function isBoughtOnce(
  page: Page,
  control: Control,
  { plant = 'single', by = 'iris', cents = 6750 }: { plant?: string; by?: string; cents?: number } = {},
) {
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  expect(await ordersOf(control, plant, by)).toMatchObject([{ state: 'purchased', charges: [cents], refunds: [] }])
}
