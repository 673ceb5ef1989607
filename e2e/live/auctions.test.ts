import { expect, test } from '../app.ts'
import { addPlant, bid, broadcasts, openAsBuyer, openShow, part, pin, startAuction } from './show.ts'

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

  await addPlant(host, { name: 'Alocasia Zebrina', dollars: 15, seconds: 30 })
  await expect(part(moss, 'On screen')).toContainText('Alocasia Zebrina 🌱, auction from $15')
  await startAuction(host)
  await expect(part(iris, 'On screen')).toContainText('auction runs')
  await bid(iris, 21)
  await expect(part(moss, 'On screen')).toContainText('iris bid $21')
  await bid(moss, 31)
  await expect(part(iris, 'On screen')).toContainText('moss bid $31')
  // The services take a second to name the winner.
  await expect(part(host, 'On screen')).not.toContainText('auction runs')
  await pin(host, 'Anthurium Veitchii')

  await expect(part(moss, 'Show')).toContainText('You got Alocasia Zebrina')
  await expect(part(host, 'Show')).toContainText('moss got Alocasia Zebrina')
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
  await expect(part(host, 'On screen')).toContainText('moss bid $30')
  await control.advance(241_000)
  await expect(part(host, 'On screen')).toContainText('moss won with $30')
})

test('a bid that the network has swallowed is reported, and can be made again', async ({
  page,
  signedInAs,
  control,
}) => {
  const { shows, listings } = await control.names()
  await signedInAs('moss')
  await openAsBuyer(page, control, 'show-on-air', 'moss')
  const plant = { listingId: listings['live-auction'], title: 'Hoya', isAuction: true, quantity: 1, isPinned: true }
  const start = { ...plant, type: 'start-auction', createdAt: Date.now(), finishedAt: Date.now() + 60_000 }
  await control.broadcast(shows['show-on-air']!, 'listings', start)
  await control.fail({ method: 'WS', path: shows['show-on-air']!, match: '"bid"' })
  await bid(page, 30)
  const news = page.getByRole('alertdialog', { name: 'Your bid did not reach the show' })
  await news.getByRole('button').click({ timeout: 30_000 })
  await expect(part(page, 'On screen')).not.toContainText('$30')
  await page.getByRole('button', { name: 'Bid', exact: true }).click()
  await expect(part(page, 'On screen')).toContainText('You bid $30')
})
