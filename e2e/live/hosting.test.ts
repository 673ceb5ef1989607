import { expect, test } from '../app.ts'
import { press } from '../seller.ts'
import { addPlant, broadcasts, inStore, openShow, part, startAuction, unpin } from './show.ts'

test('an auction that nobody bids in is started again, and nothing else comes on screen while it runs', async ({
  page: host,
  signedInAs,
  control,
}) => {
  await signedInAs('holly')
  await openShow(host, control, 'show-on-air', 'host')
  const onScreen = part(host, 'On screen')
  const timer = onScreen.getByRole('timer')
  await addPlant(host, { name: 'Hoya kerrii', dollars: 25, seconds: 600 })
  // Whoever talks meanwhile taps twice.
  await host.getByRole('button', { name: 'Start Auction' }).dblclick()
  await expect(timer).toHaveText(/^0\d:\d\d$/)

  await inStore(host, async store => {
    await store.getByRole('button', { name: 'Pin Anthurium Veitchii 🌱' }).click()
    await press(host, 'Ok')
  })
  await expect(onScreen).toContainText('Hoya kerrii')
  await control.advance(601_000)
  await startAuction(host)
  await expect(timer).toHaveText(/^0\d:\d\d$/)
  await control.advance(601_000)
  await expect(host.getByRole('button', { name: 'Start Auction' })).toBeVisible()
  await unpin(host)
  await expect(onScreen).not.toContainText('Hoya kerrii')

  const start = ['auctions start', 'listings start-auction']
  const said = ['listings add', 'listings pin', 'auctions pin', ...start, ...start, 'listings unpin']
  expect(await broadcasts(control, 'show-on-air')).toEqual(said)
})
