import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { field, press } from '../seller.ts'
import {
  addPlant,
  bid,
  broadcasts,
  leader,
  openAsBuyer,
  openShow,
  part,
  pin,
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
  await expect(part(moss, 'On screen')).toContainText('Alocasia Zebrina 🌱, auction from $15')
  await startAuction(host)
  await expect(part(iris, 'On screen')).toContainText('auction runs')
  await slideToBid(iris, 16)
  await expect(leader(moss, 'iris bid $16!')).toBeVisible()
  await bid(moss, 31)
  await expect(leader(iris, 'moss bid $31!')).toBeVisible()
  await control.advance(241_000)
  await Promise.all([
    expect(part(moss, 'Show')).toContainText('You got Alocasia Zebrina'),
    expect(host.getByRole('status')).toHaveText('moss just won Alocasia Zebrina 🌱 for 31!'),
    expect(leader(host, 'moss won!'))
      .toBeVisible()
      .then(() => pin(host, 'Anthurium Veitchii')),
  ])
  for (const page of [host, iris, moss]) await expect(part(page, 'On screen')).toContainText('Anthurium Veitchii')
  await expect(part(iris, 'Plants')).toContainText('Alocasia Zebrina 🌱, auction from $31.00, 0 left')
  expect(await control.boughtBy('moss')).toMatchObject([{ state: 'pending-confirm', charges: [] }])
  const start = ['listings add', 'listings pin', 'auctions pin', 'auctions start', 'listings start-auction']
  const said = await broadcasts(control, 'show-on-air')
  expect(said).toEqual([...start, 'auctions bid', 'auctions bid', 'listings pin'])
})

test('phones whose clocks are wrong start an auction and bid in it like all others', async ({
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
  await expect(part(moss, 'On screen')).toContainText('auction runs')
  await bid(moss, 30)
  await expect(leader(host, 'moss bid $30!')).toBeVisible()
  await control.advance(241_000)
  await expect(leader(host, 'moss won!')).toBeVisible()
})

/** Moss in a show in which an auction from $25 has begun. */
async function inAuction(page: Page, control: Control, seconds = 120) {
  const { shows, listings } = await control.names()
  const liveId = shows['show-on-air']!
  const listingId = listings['live-auction']!
  await openAsBuyer(page, control, 'show-on-air', 'moss')
  const plant = { listingId, liveId, title: 'Hoya', price: 2500, isAuction: true, quantity: 1, isPinned: true }
  const start = { ...plant, type: 'start-auction', createdAt: Date.now(), finishedAt: Date.now() + seconds * 1000 }
  await control.broadcast(liveId, 'listings', start)
  return { liveId, listingId }
}

test('a bid that the network has swallowed is reported, and stays to be made again', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('moss')
  const { liveId } = await inAuction(page, control)
  await control.fail({ method: 'WS', path: liveId, match: '"bid"' })
  await bid(page, 30)
  await expect(page.getByRole('alert')).toHaveText('Your bid did not reach the show. Please bid again.')
  await expect(leader(page, 'moss bid $30!')).toBeHidden()
  await press(page, 'Place bid')
  await expect(leader(page, 'moss bid $30!')).toBeVisible()
  await expect(field(page, 'Your bid in dollars')).toBeHidden()
})
