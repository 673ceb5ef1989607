import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, payWithSavedCard } from '../buyer.ts'
import { field, press } from '../seller.ts'
import {
  addPlant,
  askForShow,
  auctionRuns,
  bid,
  broadcasts,
  finishShow,
  leader,
  openAsBuyer,
  openShow,
  part,
  pin,
  seeInStore,
  slideOf,
  slideToBid,
  startAuction,
} from './show.ts'

test('the higher of two bidders wins, and hears of it beside the next plant', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const [iris, moss] = [await beside('iris'), await beside('moss')]
  await Promise.all([
    openShow(host, control, 'show-on-air', 'host'),
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    openAsBuyer(moss, control, 'show-on-air', 'moss'),
  ])

  await addPlant(host, { name: 'Alocasia Zebrina', dollars: 15, seconds: 240 })
  await expect(part(moss, 'On screen')).toContainText(/Alocasia Zebrina.*\$15/)
  await startAuction(host)
  await auctionRuns(iris)
  await slideToBid(iris, 16)
  await expect(leader(moss, 'iris bid $16!')).toBeVisible()
  await bid(moss, 31)
  await expect(leader(iris, 'moss bid $31!')).toBeVisible()
  await control.advance(241_000)
  await Promise.all([
    expect(moss.getByText('You just won Alocasia Zebrina 🌱!')).toBeVisible(),
    expect(host.getByRole('status')).toHaveText('moss just won Alocasia Zebrina 🌱 for $31!'),
    expect(leader(host, 'moss won!'))
      .toBeVisible()
      .then(() => pin(host, 'Anthurium Veitchii')),
  ])
  for (const page of [host, iris, moss]) await expect(part(page, 'On screen')).toContainText('Anthurium Veitchii')
  await seeInStore(iris, /Alocasia Zebrina.*\$31.*CLOSED/, 'Sold', 'Auctions')
  expect(await control.boughtBy('moss')).toMatchObject([{ state: 'pending-confirm', charges: [] }])
  const start = ['listings add', 'listings pin', 'auctions pin', 'auctions start', 'listings start-auction']
  const said = await broadcasts(control, 'show-on-air')
  expect(said).toEqual([...start, 'auctions bid', 'auctions bid', 'listings pin'])
})

test('phones whose clocks are wrong start an auction, bid in it and pay what they won like all others', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const moss = await beside('moss')
  await host.clock.install({ time: Date.now() - 90_000 })
  await moss.clock.install({ time: Date.now() + 90_000 })
  await Promise.all([openShow(host, control, 'show-on-air', 'host'), openAsBuyer(moss, control, 'show-on-air', 'moss')])

  // On a busy machine a bid can take its time.
  await addPlant(host, { name: 'Hoya kerrii', dollars: 25, seconds: 240 })
  await startAuction(host)
  await auctionRuns(moss)
  await bid(moss, 30)
  await expect(leader(host, 'moss bid $30!')).toBeVisible()
  await control.advance(241_000)
  await expect(leader(host, 'moss won!')).toBeVisible()
  await button(moss, 'Buy now').first().click()
  await payWithSavedCard(moss)
  // The show goes on meanwhile.
  const paid = moss.getByRole('alertdialog', { name: 'You have paid' })
  await expect(paid).toContainText('Hoya kerrii')
  await paid.getByRole('button', { name: 'Close' }).click()
  await expect(part(moss, 'On screen')).toContainText('The auction has ended')
  expect(await control.boughtBy('moss')).toMatchObject([{ state: 'purchased', charges: [4250] }])
  await finishShow(host)
  await button(moss, 'My Orders & Sales').click()
  await expect(button(moss, /Hoya kerrii/)).toBeVisible()
})

/** Moss in a show in which an auction from $25 has begun; others there can say things. */
async function inAuction(page: Page, control: Control) {
  const { shows, listings, users } = await control.names()
  const liveId = shows['show-on-air']!
  const say = (event: string, payload: object) =>
    page.request.post('/services/realtime/realtime/v1/api/broadcast', {
      data: { messages: [{ topic: liveId, event, payload: { createdAt: Date.now(), ...payload } }] },
    })
  await openAsBuyer(page, control, 'show-on-air', 'moss')
  const plant = {
    listingId: listings['live-auction'],
    liveId,
    title: 'Philodendron Verrucosum 🌱',
    price: 2500,
    isAuction: true,
    quantity: 1,
  }
  const start = { ...plant, type: 'start-auction', isPinned: true, finishedAt: Date.now() + 240_000 }
  // Hosts save what they have told: whoever reads the room again finds it.
  await page.request.post('/services/live/api/live/save-listing', { data: { listing: start } })
  await say('listings', start)
  return {
    liveId,
    irisBids: (bidAmount: number) =>
      say('auctions', {
        type: 'bid',
        listingId: plant.listingId,
        bidAmount,
        bidTimestamp: Date.now(),
        userId: users.iris,
        displayName: 'iris',
      }),
    /** Anybody can say so. */
    endsEarly: () => control.broadcast(liveId, 'auctions', { type: 'end', listingId: plant.listingId, bidAmount: 1 }),
    pinAnother: () => say('listings', { listingId: listings['live-small'], title: 'Pothos', quantity: 1, type: 'pin' }),
  }
}
const news = (page: Page) => page.getByRole('alert')

test('a bid that the network has swallowed is reported, and stays to be made again', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('moss')
  const { liveId } = await inAuction(page, control)
  const swallow = (how: object) => control.fail({ method: 'WS', path: liveId, match: '"bid"', ...how })
  await swallow({})
  await bid(page, 30)
  await expect(news(page)).toHaveText('Your bid did not reach the show. Please bid again.')
  await expect(leader(page, 'moss bid $30!')).toBeHidden()
  await press(page, 'Place bid')
  await expect(leader(page, 'moss bid $30!')).toBeVisible()
  await expect(field(page, 'Your bid in dollars')).toBeHidden()

  // It counts all the same if it is only late.
  await swallow({ held: true })
  await bid(page, 50)
  await expect(news(page)).toBeVisible()
  await control.release()
  await expect(leader(page, 'moss bid $50!')).toBeVisible()
  await expect(news(page)).toBeHidden()
})

test('a finger bids what it saw when it came down, and nothing once that no longer leads', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('moss')
  const { irisBids, pinAnother, endsEarly } = await inAuction(page, control)
  const hold = async (dollars: number) => {
    const { x, y } = await slideOf(page, dollars)
    await page.mouse.move(x, y)
    await page.mouse.down()
    return async () => {
      await page.mouse.move(x + 200, y, { steps: 3 })
      await page.mouse.up()
    }
  }
  await endsEarly()
  const slideOn = await hold(26)
  await irisBids(40)
  await expect(leader(page, 'iris bid $40!')).toBeVisible()
  await slideOn()
  await expect(news(page)).toHaveText('Your amount is too low')

  const slideBesideAnother = await hold(50)
  await pinAnother()
  await expect(part(page, 'On screen')).toContainText('Pothos')
  await slideBesideAnother()
  await expect(news(page)).toHaveText('Your bid came too late.')
  await expect(page.getByRole('button', { name: /^Bid/ })).toBeHidden()
  expect(await broadcasts(control, 'show-on-air')).toEqual(['listings start-auction', 'auctions bid', 'listings pin'])
})

test('whoever cannot slide presses, and is asked first', async ({ page, signedInAs, control }) => {
  await signedInAs('moss')
  const { liveId, irisBids } = await inAuction(page, control)
  const thumb = page.getByRole('button', { name: 'Bid $26' })
  for (const act of [() => thumb.click(), () => thumb.press('Enter')]) {
    await act()
    await page
      .getByRole('alertdialog', { name: 'Bid $26 for Philodendron Verrucosum 🌱?' })
      .getByRole('button', { name: 'No' })
      .click()
  }
  await thumb.press('Enter')
  const yes = page.getByRole('alertdialog').getByRole('button', { name: 'Yes' })
  await yes.click()
  await expect(leader(page, 'moss bid $26!')).toBeVisible()

  await page.getByRole('button', { name: 'Bid $36' }).press('Enter')
  await expect(yes).toBeVisible()
  await irisBids(40)
  await expect(leader(page, 'iris bid $40!')).toHaveCount(1)
  await yes.click()
  await expect(news(page)).toHaveText('Your amount is too low')
  const bids = ['auctions bid', 'auctions bid']
  expect(await broadcasts(control, 'show-on-air')).toEqual(['listings start-auction', ...bids])

  // The host may end the show before its last auction has ended.
  await control.put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  await control.broadcast(liveId, 'users', { action: 'finished-live' })
  await expect(button(page, 'My Orders & Sales')).toBeVisible()
})

test('who was away as they won hears of it on their return', async ({ page, signedInAs, control }) => {
  await signedInAs('moss')
  await inAuction(page, control)
  await slideToBid(page, 26)
  await expect(leader(page, 'moss bid $26!')).toBeVisible()
  await page.goto('/')
  await control.advance(241_000)

  await askForShow(page, control, 'show-on-air')
  await expect(page.getByText('You just won Philodendron Verrucosum 🌱!')).toBeVisible()
})

test('a bid after the end is reported, and stays in its sheet', async ({ page, signedInAs, control }) => {
  await signedInAs('moss')
  await inAuction(page, control)
  await press(page, 'Set Bid')
  await field(page, 'Your bid in dollars').fill('30')
  await control.advance(241_000)
  await expect(page.getByRole('dialog').getByRole('timer')).toHaveText('Closed')
  await press(page, 'Place bid')
  await expect(news(page)).toHaveText('Your bid came too late.')
  await expect(field(page, 'Your bid in dollars')).toHaveValue('30')
  await press(page, 'Close')
  await expect(page.getByText('The auction has ended')).toBeVisible()
})
