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

/** The bank refuses the next card. */
export async function payInVain(page: Page, control: Control) {
  await chooseSavedCard(page)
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
