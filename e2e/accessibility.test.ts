import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { button, chooseSavedCard, heading, openByPush, openOver, openPlant, readyToPay, startToBuy } from './buyer.ts'
import { keepSession } from './keepSession.ts'
import { askForShow, chooseRate, hasEntered } from './live/show.ts'
import { chatField, openChat, openOrder } from './order.ts'
import { field, openEditor, press } from './seller.ts'

/** What axe-core takes for a fault in these places, and why it is none. */
const falseAlarms = [
  // The second bid is pale on purpose: all of them are in the list that opens from there.
  { rule: 'color-contrast', within: '[role=table][aria-label^="Previous bids"]' },
  // Cards and people are heard by name first, wherever it stands, and without initials and countdowns.
  { rule: 'label-content-name-mismatch', within: '*' },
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
  const onTop = page.locator(':not([inert] *)')
  const card = page.getByRole('button', { name: /, \$/ }).and(onTop).first()
  const title = page.getByRole('heading', { level: 1 }).and(onTop).first()
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })

  await page.goto('/')
  await card.waitFor()
  await look('home')
  for (const name of ['My Feed', 'Live', 'Sell', 'Messages', 'Profile']) {
    await tab(name).tap()
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true')
    await title.waitFor()
    await look(`${name}, signed out`)
  }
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
  await page.goto('/')
  await card.waitFor()
  await look('feed')
  await startToBuy(page, control)
  const rate = button(page, 'Select USPS Priority Mail $12.50')
  await rate.waitFor()
  await look('checkout: rates')
  await rate.click()
  await chooseSavedCard(page)
  await button(page, 'Place Order').waitFor()
  await look('checkout: payment')
  await openByPush(page, 'TermsOfServices')
  await heading(page, 'Terms and Conditions').waitFor()
  await look('terms')
  await openOrder(page, control, 'order-delivered')
  await button(page, 'Dispute').waitFor()
  await look('order, to its buyer')
  await openChat(page, control, 'order-purchased')
  await page.getByText('Could you add a heat pack?').waitFor()
  await look('chat')
  await askForShow(page, control, 'show-on-air')
  await page.getByRole('dialog', { name: 'Select your shipping rate' }).waitFor()
  await look('live room: rates')
  await chooseRate(page)
  await hasEntered(page)
  await look('live room')

  await signIn('rowan')
  await openPlant(page, control, 'single')
  await heading(page, 'Monstera Mint').waitFor()
  await look('plant, to its seller')
  await openEditor(page)
  await field(page, 'Price').waitFor()
  await press(page, 'PUBLISH')
  await page.getByText('Please add at least one image.').waitFor()
  await look('editor, refused')
  await signIn('fern')
  await openOrder(page, control, 'order-purchased')
  await button(page, 'Mark as shipped').waitFor()
  await look('order, to its seller')
  await openChat(page, control, 'order-negotiation')
  await chatField(page).waitFor()
  await look('chat with an offer')
  await signIn('holly')
  await askForShow(page, control, 'show-on-air', 'host')
  await hasEntered(page)
  await look('live room, to its host')

  await page.goto('/components')
  await tab('Texts').waitFor()
  for (const section of await page.getByRole('tab').allTextContents()) {
    await tab(section).tap()
    await expect(tab(section)).toHaveAttribute('aria-selected', 'true')
    await look(`components: ${section}`)
  }
})

/** What screen readers say by themselves, whatever is in focus. */
async function heard(page: Page) {
  const cdp = await page.context().newCDPSession(page)
  const { nodes } = await cdp.send('Accessibility.getFullAXTree')
  await cdp.detach()
  const isLive = (id?: string): boolean => {
    const node = nodes.find(({ nodeId }) => nodeId === id)
    return node?.properties?.some(({ name }) => name === 'live') || (node !== undefined && isLive(node.parentId))
  }
  return nodes
    .filter(({ role, nodeId }) => role?.value === 'StaticText' && isLive(nodeId))
    .map(node => node.name?.value)
}

test('a page that opens says its title, by which the browser names it, too', async ({ page, control, signedInAs }) => {
  const opens = async (title: string) => {
    await expect(page).toHaveTitle(title)
    expect(await heard(page)).toContain(title)
  }
  await signedInAs('iris')
  await readyToPay(page, control)
  await opens('Payment details')
  await button(page, 'Place Order').click()
  await opens('CONGRATULATIONS!')
  await button(page, 'View my order').press('Enter')
  await opens('Your payment for Monstera Mint 🌱 was successful!')
  // What was pressed is gone, and the order has the focus in its place.
  await expect(page.locator(':focus')).toContainText('Order summary')
  await button(page, 'Close').click()
  await opens('My Orders & Sales')

  // Not on any list, so that nothing is known of it yet.
  const listingId = (await control.names()).listings['sold-out']
  let answer = Promise.withResolvers<void>()
  await page.route('**/listings/show*', async route => {
    await answer.promise
    await route.fulfill({ status: 500 })
  })
  const fails = async () => {
    await expect(page).toHaveTitle('Fernquill')
    expect(await heard(page)).toEqual([])
    answer.resolve()
    await opens('An error has occured, please try again later.')
    answer = Promise.withResolvers()
  }
  await openOver(page, 'Listing', { screen: 'Listing', params: { listingId } })
  await fails()
  await button(page, 'Try again').click()
  await fails()
  await page.unroute('**/listings/show*')
  await button(page, 'Try again').click()
  await opens('Anthurium Queen of Hearts 🌱')
})
