import type { Page } from '@playwright/test'
import { type Control, expect } from './app.ts'
import { button, openByPush } from './buyer.ts'

/** By its name among the seeds; an id is one already. */
export const idOf = async (control: Control, order: string) => (await control.names()).orders[order] ?? order

/** As it is by now. */
export const orderNamed = async (control: Control, order: string) =>
  (await control.data('orders')).find(({ name }) => name === order)!

export async function openOrder(page: Page, control: Control, order: string, params = {}) {
  const bookingId = await idOf(control, order)
  await openByPush(page, 'Booking', { screen: 'Booking', params: { bookingId, ...params } })
  return bookingId
}

export async function openChat(page: Page, control: Control, order: string) {
  await openByPush(page, 'Messenger', { txId: await idOf(control, order) })
}
/** Where one writes in a chat. */
export const chatField = (page: Page) => page.getByRole('textbox', { name: 'Your message...' })
export async function write(page: Page, text: string) {
  await chatField(page).fill(text)
  await button(page, 'Send message').click()
}

export async function sendOffer(page: Page) {
  // The price may still be on its way.
  await expect(button(page, 'Send offer')).toHaveAttribute('aria-busy', 'false')
  await button(page, 'Send offer').click()
  await page.getByRole('alertdialog', { name: 'Send offer' }).getByRole('button', { name: 'Yes' }).click()
}
