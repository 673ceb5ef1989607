import type { Page } from '@playwright/test'
import { withMedia } from '../app/domain/orders/reviewText.ts'
import { listingShape } from '../app/domain/records/listingData.ts'
import { orderShape } from '../app/domain/records/orderData.ts'
import { profileShape } from '../app/domain/records/userData.ts'
import type { Shape } from '../app/domain/shape.ts'
import { createClient } from '../services/testing.ts'
import { type Control, expect, test } from './app.ts'
import { button, heading, openOver } from './buyer.ts'
import { chatField } from './order.ts'

/** Each is of the wrong kind for most fields; the text is one that every object knows. */
const values = { number: 5, text: 'constructor', list: [5], record: { a: { b: 5 } } }
const kinds = Object.keys(values)

/** The same value in every field that the app reads. */
const filledWith = (value: unknown, shape: Shape<object>) => {
  const names = new Set<string | symbol>()
  shape(new Proxy({}, { get: (_, name) => void names.add(name) }))
  return Object.fromEntries([...names].map(name => [name, value]))
}

/** Fern sells to iris, and writes what she likes into plants, orders and her profile, past the app. */
async function writePastTheApp(control: Control, origin: string) {
  await control.reset('people')
  const { client, signIn } = createClient(origin)
  await signIn('fern')
  for (const [kind, value] of Object.entries(values)) {
    const [plant, auction, order] = ['plant', 'auction', 'order'].map(name => `${name}-${kind}`)
    for (const title of [plant, auction]) await control.put('listing', { author: 'fern', title }, title)
    await control.put('order', { listing: plant, customer: 'iris' }, order)
    await control.put('message', { order })

    const publicData = filledWith(value, listingShape)
    await control.put('listing', { publicData: { ...publicData, type: 'sell' } }, plant)
    await control.put('listing', { publicData: { ...publicData, type: 'auction' } }, auction)
    await client.transactions.transition({
      id: (await control.names()).orders[order!],
      transition: 'transition/mark-delivered',
      params: { protectedData: filledWith(value, orderShape) },
    })
  }
  await control.put('user', { publicData: filledWith(5, profileShape) }, 'fern')
}

/** What both sides of an order have: lists, and the pages to which they lead. */
async function openOrders(page: Page, control: Control) {
  const { orders } = await control.names()
  const areListed = async () => {
    for (const kind of kinds) await expect(page.getByRole('button', { name: `plant-${kind}` }).last()).toBeVisible()
  }
  await page.goto('/')
  await page.getByRole('tab', { name: 'Messages' }).click()
  await areListed()
  await openOver(page, 'MyBookings')
  await expect(button(page, 'Back')).toBeVisible()
  await areListed()
  for (const kind of kinds) {
    const bookingId = orders[`order-${kind}`]!
    await openOver(page, 'Booking', { screen: 'Booking', params: { bookingId } })
    await expect(heading(page, `plant-${kind}`)).toBeVisible()
    await openOver(page, 'Messenger', { txId: bookingId })
    await expect(chatField(page)).toBeVisible()
  }
}

async function openPlants(page: Page, control: Control) {
  const { listings, users } = await control.names()
  const titles = kinds.flatMap(kind => [`plant-${kind}`, `auction-${kind}`])
  await page.goto('/')
  await openOver(page, 'SearchListingsResults', { searchFilters: { keywords: 'plant' } })
  await expect(page.getByRole('button', { name: 'plant-number' })).toBeVisible()
  for (const title of titles) {
    await openOver(page, 'Listing', { screen: 'Listing', params: { listingId: listings[title] } })
    await expect(heading(page, title).first()).toBeVisible()
  }
  await openOver(page, 'ProfileModal', { userId: users.fern })
  await expect(heading(page, 'fern')).toBeVisible()
}

test('whatever others write into their records, every page opens', async ({ page, control, beside, origin }) => {
  await writePastTheApp(control, origin)
  const [buyer, seller] = [await beside('iris'), await beside('fern')]
  await Promise.all([openPlants(page, control), openOrders(buyer, control), openOrders(seller, control)])
})

test('pictures and films on hosts of others are not loaded, and their addresses stay text', async ({
  page,
  control,
  origin,
  signedInAs,
}) => {
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  const { orders, listings } = await control.names()
  await control.put('message', { order: 'order-photo', content: 'Look: https://tracker.test/message.png' })
  const content = withMedia('Lovely.', { video: 'https://tracker.test/a.mp4', photo: 'https://tracker.test/a.png' })
  await control.put('review', { author: 'clover', subject: 'rowan', rating: 5, content })
  await signedInAs('iris')
  await page.goto(`/l/${listings['pink-princess']}`)
  await expect(page.getByText('Lovely. https://tracker.test/a.mp4 https://tracker.test/a.png')).toBeVisible()
  await openOver(page, 'Messenger', { txId: orders['order-photo'] })
  await expect(page.getByText('Look: https://tracker.test/message.png')).toBeVisible()
  // The one of our own stands above it.
  await expect(page.getByRole('button', { name: 'Photo', exact: true })).toBeVisible()
  expect(asked.filter(url => /^https?:/.test(url) && !url.startsWith(origin))).toEqual([])
})
