/*
 * Browser tests of who counts as the host of a show, and of what everybody in it learns when it is
 * finished or deleted. Several pages stand for several devices or people, and the stored listing
 * is read to see what their actions led to.
 */
import { comeBack, expect, test } from '../app.ts'
import { press } from '../seller.ts'
import { askForShow, finishShow, hasLeft, openShow, timeOnAir, watching } from './show.ts'

test('a host goes on with a finished show, until it is finished on any of their devices', async ({
  page: phone,
  signedInAs,
  beside,
  control,
}) => {
  const { shows } = await control.names()
  const isFinished = async () =>
    (await control.data('listings')).find(({ id }) => id === shows['show-replay'])!.publicData.isFinished
  await signedInAs('holly')
  await openShow(phone, control, 'show-replay', 'host')
  // Merely opening the finished show as its host puts it back into an unfinished state.
  await expect.poll(isFinished).toBe(false)
  await expect(timeOnAir(phone)).toBeVisible()

  const tablet = await beside('holly')
  await openShow(tablet, control, 'show-replay', 'host')
  await finishShow(tablet)
  await hasLeft(phone)
  // Read once without waiting: the phone has already left because the show was finished elsewhere.
  expect(await isFinished()).toBe(true)
})

test('whoever else signs in on the device of a host only watches their show', async ({
  page,
  signedInAs,
  control,
  origin,
}) => {
  // Asks for the host's side of a show that belongs to somebody else.
  await signedInAs('rowan')
  await openShow(page, control, 'show-on-air', 'host')
  await expect(page.getByRole('button', { name: 'More', exact: true })).toHaveCount(0)

  await press(page, 'Share')
  const link = await page.getByRole('alertdialog', { name: 'Link copied' }).getByText(/^http/).textContent()
  // Only the origin is exchanged for that of the test's server; the path is the one that was
  // shared.
  await page.goto(link!.replace(/^https?:\/\/[^/]+/, origin))
  await expect(watching(page)).toBeVisible()
  expect(await control.requests('*heart-beat')).toEqual([])
})

test('a show tells how many watch, and has no room any more once it was deleted', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const moss = await beside('moss')
  // Only the host's page gets a clock that can be moved; the viewer's runs in real time.
  await host.clock.install()
  await openShow(host, control, 'show-on-air', 'host')
  await openShow(moss, control, 'show-on-air')
  const { shows } = await control.names()
  const audience = async () =>
    (await control.data('listings')).find(({ id }) => id === shows['show-on-air'])!.publicData.audience
  await host.clock.fastForward(60_000)
  // Two are in the show: the host and moss.
  await expect.poll(audience).toBe(2)

  await control.put('listing', { deleted: true }, 'show-on-air')
  // The viewer learns of the deletion by coming back, the host by the minute that passes next.
  await comeBack(moss)
  await host.clock.fastForward(60_000)
  for (const page of [host, moss]) {
    await press(page, 'Ok')
    await hasLeft(page)
  }
  // Only asks to enter, as `openShow` would be the wrong helper where no entry is expected.
  await askForShow(host, control, 'show-on-air', 'host')
  await expect(host.getByRole('alertdialog', { name: 'This show is no longer here' })).toBeVisible()
})
