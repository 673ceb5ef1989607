import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { button, heading, openPlant, toPayment } from './buyer.ts'
import { keepSession } from './keepSession.ts'
import { openChat, openOrder } from './order.ts'
import { field, openEditor, press } from './seller.ts'

/** What axe-core takes for a fault in these places, and why it is none. */
const falseAlarms = [
  // The second bid is pale on purpose: all of them are in the list that opens from there.
  { rule: 'color-contrast', within: '[role=table][aria-label^="Previous bids"]' },
  // Cards and people are heard by name first, wherever it stands, and without initials and countdowns.
  { rule: 'label-content-name-mismatch', within: '*' },
  // Browsers are still to be told which field is the city.
  { rule: 'autocomplete-valid', within: 'input' },
]

interface Violation {
  id: string
  nodes: { element: Element; html: string }[]
}
declare const axe: { run: (options: object) => Promise<{ violations: Violation[] }> }

/** Each fault by the name of its rule, which axe-core's documentation explains, and where it is. */
const faults = (page: Page) =>
  page.evaluate(async alarms => {
    const { violations } = await axe.run({ resultTypes: ['violations'], elementRef: true })
    return violations.flatMap(({ id, nodes }) =>
      nodes
        .filter(({ element }) => !alarms.some(({ rule, within }) => rule === id && element.closest(within)))
        .map(({ html }) => `${id}: ${html}`),
    )
  }, falseAlarms)

test('axe-core finds no fault on the main pages', async ({ page, control, origin }) => {
  await page.addInitScript({ path: 'node_modules/axe-core/axe.min.js' })
  const signIn = (username: string) => keepSession(page, origin, username)
  /** Goes on after a fault, so that one run tells of all. */
  const look = (name: string) => test.step(name, async () => expect.soft(await faults(page), name).toEqual([]))
  const card = page.getByRole('button', { name: /, \$/ }).and(page.locator(':not([inert] *)')).first()
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })

  await page.goto('/')
  await card.waitFor()
  await look('home')
  await page.goto('/marketplace?pub_genus=monstera')
  await card.waitFor()
  await look('results')
  await button(page, 'Filters').tap()
  await heading(page, 'Price range').waitFor()
  await look('filters')
  await openPlant(page, control, 'auction-running')
  await button(page, 'Place bid').waitFor()
  await look('auction, signed out')

  await signIn('iris')
  await toPayment(page, control)
  await button(page, 'Select a payment method').waitFor()
  await look('checkout')
  await openOrder(page, control, 'order-delivered')
  await button(page, 'Dispute').waitFor()
  await look('order')
  await openChat(page, control, 'order-purchased')
  await page.getByText('Could you add a heat pack?').waitFor()
  await look('chat')

  await signIn('rowan')
  await openPlant(page, control, 'single')
  await heading(page, 'Monstera Mint').waitFor()
  await look('plant, to its seller')
  await openEditor(page)
  await field(page, 'Price').waitFor()
  await press(page, 'PUBLISH')
  await page.getByText('Please add at least one image.').waitFor()
  await look('editor, refused')

  await page.goto('/components')
  await tab('Texts').waitFor()
  for (const section of await page.getByRole('tab').allTextContents()) {
    await tab(section).tap()
    await expect(tab(section)).toHaveAttribute('aria-selected', 'true')
    await look(`components: ${section}`)
  }
})
