/*
 * Browser tests of what a host does during a show: pinning plants, running auctions, leaving for a
 * moment and reaching the controls by a drag. The first test also compares the complete list of
 * broadcasts, so an action that was sent twice, or that should not have been sent, shows up even
 * if the screen looks right.
 */
import { drag, expect, test } from '../app.ts'
import { press } from '../seller.ts'
import { addPlant, broadcasts, hostAway, inStore, openShow, part, pass, pin, startAuction, unpin } from './show.ts'

test('an auction that nobody bids in is started again, and nothing else comes on screen while it runs', async ({
  page: host,
  signedInAs,
  control,
}) => {
  await signedInAs('holly')
  await host.clock.install()
  await openShow(host, control, 'show-on-air', 'host')
  const onScreen = part(host, 'On screen')
  const timer = onScreen.getByRole('timer')
  await addPlant(host, { name: 'Hoya kerrii', dollars: 25, seconds: 240 })
  // Whoever talks meanwhile taps twice.
  await host.getByRole('button', { name: 'Start Auction' }).dblclick()
  // An auction of 240 seconds begins at about 04:00, which this pattern fits.
  await expect(timer).toHaveText(/^0\d:\d\d$/)

  await press(host, 'More')
  await press(host, 'End show')
  const question = host.getByRole('alertdialog')
  await expect(question).toContainText('An auction is still running')
  await question.getByRole('button', { name: 'No' }).click()
  await host.keyboard.press('Escape')

  // Another plant is pinned while the auction runs. The host gets a notice to confirm, and the
  // plant in the auction stays on screen.
  await inStore(host, async store => {
    await store.getByRole('button', { name: 'Pin Anthurium Veitchii 🌱' }).click()
    await press(host, 'Ok')
  })
  await expect(onScreen).toContainText('Hoya kerrii')
  // One second more than the auction lasts, so that it is over for certain.
  await pass(host, control, 241_000)
  await startAuction(host)
  await expect(timer).toHaveText(/^0\d:\d\d$/)
  await pass(host, control, 241_000)
  await expect(host.getByRole('button', { name: 'Start Auction' })).toBeVisible()
  await unpin(host)
  await expect(onScreen).not.toContainText('Hoya kerrii')

  const start = ['auctions start', 'listings start-auction']
  // The double tap started one auction, the refused pin left nothing, and the second start needed
  // no new pin.
  const said = ['listings add', 'listings pin', 'auctions pin', ...start, ...start, 'listings unpin']
  expect(await broadcasts(control, 'show-on-air')).toEqual(said)
})

test('a host who leaves for a moment finds the show as it was; a finger on the plant draws up what else can be done', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const moss = await beside('moss')
  // Both pages open at the same time, so neither may depend on the other having entered first.
  await Promise.all([openShow(host, control, 'show-on-air', 'host'), openShow(moss, control, 'show-on-air')])
  await pin(host, 'Anthurium Veitchii')
  const onScreen = part(host, 'On screen')
  await expect(onScreen).toContainText('Anthurium Veitchii')
  await press(host, 'Leave the show')
  await expect(hostAway(moss)).toBeVisible()
  await press(host, 'Open as host')
  await expect(onScreen).toContainText('Anthurium Veitchii')
  await expect(hostAway(moss)).toHaveCount(0)

  const { x, y, height } = (await onScreen.boundingBox())!
  // Near the lower edge of the plant: with a top at 500 and a height of 100 the finger starts at
  // 580.
  const finger = { x: x + 50, y: y + height - 20 }
  // Forty pixels upwards are too few to open anything, while eighty are enough. The short drag
  // comes first, as the dialog would otherwise already be open.
  await drag(host, finger, { y: -40 })
  await expect(host.getByRole('dialog')).toHaveCount(0)
  await drag(host, finger, { y: -80 })
  await expect(host.getByRole('dialog').getByRole('button', { name: 'End show' })).toBeVisible()
})
