/*
 * Drives the messages tab in a browser while `control` sets up orders, failing requests and the
 * passing of time. Messages from the other side go through a separate client, so the page under
 * test learns of them only by a push or by reading again. Conversations are found by the text in
 * their rows, and news by the image named "Unread", both on a row and on the switch between the
 * two inboxes. The tests cover the order and count of news, paging with failures, the two inboxes,
 * and the empty states.
 */
import type { Page } from '@playwright/test'
import { createClient } from '../../services/testing.ts'
import { type Control, expect, openLink, push, test, tryAgain } from '../app.ts'
import { signInThere } from '../byHand.ts'
import { orderNamed, write } from '../order.ts'

/** What is read of the inbox alone: other requests for orders have no such pages. */
const inbox = { path: '*/transactions/query', match: '"per_page":"50"' }

const tab = (page: Page) => page.getByRole('tab', { name: 'Messages' })
/** Conversations, from the top. */
const rows = (page: Page) => page.getByRole('button').filter({ hasText: ' • ' })
/**
 * The text may be anything the row shows, so this takes the title of a plant as well as the name
 * of the other person. It can match several rows.
 */
const row = (page: Page, plant: string) => rows(page).filter({ hasText: plant })
const unread = { name: 'Unread' }

/**
 * The heading also shows to someone who is not signed in, so this works before sign-in too.
 * Waiting for it says nothing about whether rows have come yet.
 */
async function openInbox(page: Page) {
  await page.goto('/')
  await tab(page).click()
  await expect(page.getByRole('heading', { name: 'My Messages' })).toBeVisible()
}

/**
 * Signs in with a client of its own on each call and leaves the session of the page alone.
 */
async function writeAs(origin: string, username: string, transactionId: string, content: string) {
  const { client, signIn } = createClient(origin)
  await signIn(username)
  await client.messages.send({ transactionId, content })
}

/**
 * Goes from the name of an order to its listing and from there to the title, by which the row can
 * be found. An order whose listing is not in the data makes this throw.
 */
const titleOf = async (control: Control, order: string) => {
  const { listingId } = await orderNamed(control, order)
  return (await control.data('listings')).find(({ id }) => id === listingId)!.title
}

test('what is written meanwhile shows by itself, in the list and on the tab, on both sides', async ({
  page,
  control,
  signedInAs,
  beside,
  origin,
}) => {
  const { orders } = await control.names()
  const disputed = await titleOf(control, 'order-disputed')
  await signedInAs('iris')
  // The clock has to be in place before the page loads, so that the timers of the page run on it
  // and can be moved forward below.
  await page.clock.install()
  await openInbox(page)
  await expect(rows(page).first().getByRole('img', unread)).toBeVisible()
  // The row starts out of sight. Only because of this does seeing it later prove that it moved up.
  await expect(row(page, disputed)).not.toBeInViewport()

  // No push tells her.
  await writeAs(origin, 'fern', orders['order-disputed']!, 'I am sorry to hear that.')
  // Both clocks move by the same 76 seconds, so that the data and the page agree on what time it
  // is.
  await control.advance(76_000)
  await page.clock.fastForward(76_000)
  await expect(row(page, disputed).getByRole('img', unread)).toBeInViewport()
  // It is read aloud, too, where it has moved to.
  const places = () => rows(page).evaluateAll(all => all.map(one => one.getBoundingClientRect().top))
  // Rows are read in the order of the document, and each must lie lower than the one before. Tops
  // of 100, 180, 260 pass; 180, 100, 260 fail at the second. It is polled because rows may still
  // be on their way.
  await expect.poll(async () => (await places()).every((top, at, all) => at === 0 || all[at - 1]! < top)).toBe(true)
  // One conversation was unread from the start, and the disputed one has joined it.
  await expect(tab(page)).toContainText('2')

  const seller = await beside('fern')
  await openInbox(seller)
  await expect(row(seller, disputed)).not.toBeInViewport()
  await row(page, disputed).click()
  await expect(page.getByText('I am sorry to hear that.')).toBeVisible()
  await write(page, 'Thank you.')
  // The seller's clock is not moved: here the push brings the news.
  await push(seller, 'shown', { title: 'Iris wrote to you' })
  await expect(row(seller, disputed).getByRole('img', unread)).toBeVisible()
  await expect(tab(seller)).toContainText('2')

  // What is read is news no more, and stays where it was; the other conversation still waits.
  await page.goBack()
  await expect(rows(page).nth(1)).toContainText(disputed)
  // One unread row in the whole list and none in this conversation leave the mark to another row.
  await expect(rows(page).getByRole('img', unread)).toHaveCount(1)
  await expect(row(page, disputed).getByRole('img', unread)).toHaveCount(0)
  await expect(tab(page)).toContainText('1')
})

test('a long list comes page by page; what did not come is asked for again, and takes away no row', async ({
  page,
  control,
  signedInAs,
}) => {
  // With 50 to a page, the 55th conversation can only come with the second page.
  const oldest = 55
  for (let hours = 1; hours <= oldest; hours += 1) {
    const order = `talk-${hours}`
    // The oldest alone is about another plant, so that its row can be told from the other 54.
    const listing = hours === oldest ? 'bare' : 'pink-princess'
    await control.put('order', { customer: 'plantlover', listing, state: 'canceled', at: `-${hours}h` }, order)
    await control.put('message', { order })
  }
  await signedInAs('plantlover')
  await page.clock.install()
  await page.goto('/')
  const again = page.getByRole('button', { name: 'Try again' })

  await control.fail({ ...inbox, status: 500, times: 99 })
  await tab(page).click()
  await tryAgain(page, control)
  await expect(rows(page).first()).toBeVisible()

  // Only requests for the second page fail, so the first goes on arriving as usual.
  await control.fail({ path: inbox.path, match: '"page":"2"', status: 500, times: 99 })
  const end = row(page, 'Scindapsus Pictus')
  // The wheel turns what is under the pointer, hence the move before it. The short timeout ends a
  // round quickly, so that the wheel turns again until the target is in sight.
  const scrollTo = async (there: typeof end) =>
    expect(async () => {
      await page.mouse.move(200, 400)
      await page.mouse.wheel(0, 900)
      await expect(there).toBeInViewport({ timeout: 500 })
    }).toPass()
  await scrollTo(again)
  await expect(end).toHaveCount(0)
  // Whoever comes back has the first page read again, and still lacks the second.
  const firstPages = async () =>
    (await control.requests(inbox.path)).filter(request => JSON.stringify(request).includes('"page":"1"')).length
  // Counted before leaving the tab, since the first page has been requested already.
  const before = await firstPages()
  await page.getByRole('tab', { name: 'Discover' }).click()
  await tab(page).click()
  await expect.poll(firstPages).toBeGreaterThan(before)
  await expect(again).toBeInViewport()
  await tryAgain(page, control)
  await scrollTo(end)

  // Now the first page fails as well, while both are on the screen. The rows must outlive the
  // failed reading.
  await control.fail({ ...inbox, status: 500, times: 99 })
  await page.clock.fastForward(76_000)
  await expect(again).toBeVisible()
  await expect(end).toBeInViewport()
  await tryAgain(page, control)
  await expect(again).toHaveCount(0)
  await expect(end).toBeInViewport()
})

test('who sells and buys has an inbox for each; a question of their own opens that of buyers', async ({
  page,
  control,
  signedInAs,
  origin,
}) => {
  const { listings } = await control.names()
  await control.put('order', { customer: 'fern', listing: 'pink-princess', state: 'delivered' }, 'from-rowan')
  await signedInAs('fern')
  await openInbox(page)
  const side = (name: string) => page.getByRole('button', { name })
  await expect(row(page, 'iris').first()).toBeVisible()
  await expect(side('To Buyer').getByRole('img', unread)).toHaveCount(0)

  // The names are read again because the first reading came before `from-rowan` was put there.
  const { orders } = await control.names()
  await writeAs(origin, 'rowan', orders['from-rowan']!, 'Has it settled in?')
  await push(page, 'shown', { title: 'Rowan wrote to you' })
  await expect(side('To Buyer').getByRole('img', unread)).toBeVisible()
  await side('To Buyer').click()
  // Names match by part unless `exact` is set, and "Seller" would also find "To Seller".
  await page.getByRole('button', { name: 'Seller', exact: true }).click()
  // A list of one pattern also demands that there is exactly one row.
  await expect(rows(page)).toHaveText([/rowan/])

  for (const [place, listing] of ['single', 'pay-in-4'].entries()) {
    // Each round first goes over to the other inbox, so that "To Seller" at its end shows that
    // sending the question switched back.
    await side('To Seller').click()
    await page.getByRole('button', { name: 'Buyer', exact: true }).click()
    await openLink(page, `${origin}/l/${listings[listing]}`)
    await page.getByRole('button', { name: 'Contact the seller' }).click()
    await page.getByRole('textbox', { name: 'Your message' }).fill('Is it well rooted?')
    await page.getByRole('button', { name: 'Send message' }).click()
    await expect(side('To Seller')).toBeVisible()
    // One conversation was there before: the first question makes two rows, the second three.
    await expect(rows(page)).toHaveCount(place + 2)
  }
})

test('nobody has messages before they sign in; who has none yet is led to the plants', async ({ page }) => {
  await openInbox(page)
  await expect(page.getByText('Sign in to view your messages.')).toBeVisible()
  await signInThere(page, 'noah')
  await expect(page.getByText('All conversations with sellers and buyers will appear here.')).toBeVisible()
  await page.getByRole('button', { name: 'Explore Marketplace' }).click()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
})
