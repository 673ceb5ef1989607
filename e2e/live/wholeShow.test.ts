/*
 * Takes a show through practice, sales, a lost connection and its end, with a host and two
 * viewers, and the host's second device for a while. Pages are checked for what people see, while
 * control tells what the server was asked for, what it stored and what it broadcast. The order of
 * steps matters: the number of heartbeats, the plants and the broadcasts expected at the end all
 * add up from what came before.
 */
import { expect, test } from '../app.ts'
import { listingsOf, press } from '../seller.ts'
import {
  addPlant,
  askForShow,
  broadcasts,
  buy,
  changePrice,
  fillPlant,
  finishShow,
  hasLeft,
  hostAway,
  openAsBuyer,
  openShow,
  part,
  pass,
  pin,
  planShow,
  practiceMark,
  preparePlants,
  seeInStore,
  timeOnAir,
} from './show.ts'

test('a show is planned, practised, sells on air and is finished', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const [iris, moss] = [await beside('iris'), await beside('moss')]
  await host.clock.install()
  const liveId = await planShow(host, 'Window sills')
  // Both go in at the same time: while the host practises, somebody else who asks for the show
  // must be turned away.
  await Promise.all([press(host, 'Open as host'), askForShow(moss, control, liveId)])
  await moss.getByRole('alertdialog', { name: 'This live event is not accessible' }).getByRole('button').click()
  await hasLeft(moss)
  await expect(practiceMark(host)).toBeVisible()
  await addPlant(host, { name: 'Hoya Kerrii', dollars: 20 })
  await expect(part(host, 'On screen')).toContainText('Hoya Kerrii')
  await finishShow(host)
  // Finishing a practice does not finish the show, so it can be opened for another one.
  await press(host, 'Open as host')
  await expect(practiceMark(host)).toBeVisible()

  const beats = async () => (await control.requests('*heart-beat')).length
  /** On a busy machine more of them come meanwhile. */
  const nextBeat = async (act: () => Promise<unknown>) => {
    // Compares with the count before the act instead of a fixed number: if 4 had come, a fifth is
    // enough, and a sixth does no harm.
    const before = await beats()
    await act()
    await expect.poll(beats).toBeGreaterThan(before)
  }
  // A plant that is being added as the practice ends stays in its sheet.
  await fillPlant(host, { name: 'Hoya Carnosa', dollars: 20 })
  await pass(host, control, 121_000)
  // Exactly one, so none was sent during the practice. From here on the show is on air.
  await expect.poll(beats).toBe(1)
  await Promise.all([openAsBuyer(iris, control, liveId, 'iris'), openShow(moss, control, liveId)])

  // Holds back the answer for the plant left in the sheet, so that the next ones are added while
  // it is still being saved.
  await control.fail({ path: '*own_listings/create_draft', held: true })
  await press(host, 'Add')
  // Nobody waits for it to be saved.
  await press(host, 'Close')
  await expect(timeOnAir(host)).toBeVisible()
  for (const name of ['Hoya Linearis', 'Hoya Obovata']) await addPlant(host, { name, dollars: 20, isPinned: false })
  // The names may come in either order, but two must be there. Hoya Carnosa is not among them, as
  // its saving is still held.
  await seeInStore(moss, /(Hoya (Linearis|Obovata).*){2}/)
  await control.release()
  await pin(host, 'Hoya Carnosa')
  // The host's second device. A price changed there has to reach the viewers of the show that runs
  // on the first.
  const tablet = await beside('holly')
  await preparePlants(tablet, control, liveId)
  await changePrice(tablet, 'Hoya Carnosa', 15)
  for (const page of [iris, moss]) {
    await expect(part(page, 'On screen')).toContainText(/Hoya Carnosa.*\$15/)
    await seeInStore(page, /(Hoya.*){4}/)
  }

  const { users } = await control.names()
  // Two steps: the browser loses its network, and the server drops holly's connection, so that the
  // viewers learn of it.
  await host.context().setOffline(true)
  await control.cutOff(users.holly!)
  await expect(hostAway(moss)).toBeVisible()
  await nextBeat(async () => {
    // A minute passes before the network is back, and the beat awaited around this block shows
    // that the host's app has taken up its work again.
    await pass(host, control, 60_000)
    await host.context().setOffline(false)
    await expect(host.getByText(/^Connection lost/)).toHaveCount(0)
    await expect(hostAway(moss)).toHaveCount(0)
  })

  // The host's app starts anew.
  await nextBeat(() => openShow(host, control, liveId, 'host'))
  await buy(iris, 'Hoya Carnosa')
  for (const page of [host, moss]) await expect(part(page, 'On screen')).toContainText(/sold out/i)
  expect((await control.boughtBy('iris')).at(-1)).toMatchObject({ state: 'purchased', charges: [2750] })

  await finishShow(host)
  for (const page of [host, iris, moss]) await hasLeft(page)
  // Gathers what is stored about the show and its host in one flat object, so that a single poll
  // can wait for all of it. The measured time varies from run to run, so it becomes a yes or no:
  // 61 gives true, 59 gives false.
  const kept = async () => {
    const show = (await listingsOf(control, 'holly')).find(({ id }) => id === liveId)!
    const { lastLiveId, liveAt } = (await control.data('users')).find(({ id }) => id === show.authorId)!.publicData
    const host = { isLast: lastLiveId === liveId, isHostOnAir: liveAt !== undefined }
    return { ...show.publicData, ...show.metadata, ...host, hasCounted: Number(show.publicData.totalTime) > 59 }
  }
  const stay = { startAt: expect.any(Number), lastAt: expect.any(Number) }
  const end = { isFinished: true, hasLiveReplay: true, isLast: true, isHostOnAir: false, hasCounted: true }
  // toMatchObject ignores further fields but not further array entries, so the history must hold
  // exactly two stays.
  await expect.poll(kept).toMatchObject({ ...end, liveTimeHistory: [stay, stay] })
  // The first was added while the host practised.
  const plants = ['add', 'add', 'add', 'add', 'pin', 'update'].map(type => `listings ${type}`)
  // toEqual also compares the order: the plants' adding, pinning and new price come before the
  // chat's message and the end of the show.
  expect(await broadcasts(control, liveId)).toEqual([...plants, 'chat system', 'users finished-live'])
})
