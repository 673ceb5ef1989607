/*
 * Drives the video engine itself in browser pages, without the app's screens. The openPage fixture
 * runs the bundled callPage script in a fresh context, where tests reach it as the global call;
 * join brings a page into a channel and returns its uid, and usersOf reports the picture and sound
 * states of the others by uid. Tests change one page and poll another, since a change takes time
 * to travel.
 */
import type { Page } from '@playwright/test'
import { clientRole, streamState } from '../../app/device/live/videoEngineApi.ts'
import { bundle } from '../../scripts/bundle.ts'
import { expect, test as base } from '../app.ts'
import type { CallPage } from './callPage.ts'

/**
 * Callbacks given to evaluate run in the page, where call is a global. The var types it as one;
 * the test process itself has nothing by this name.
 */
declare global {
  var call: CallPage
}

const { broadcaster: host, audience: viewer } = clientRole
const { decoding, frozen, stopped } = streamState
const onAir = { picture: decoding, sound: decoding }

/**
 * The code is bundled once for each worker, while openPage belongs to one test and gives a new
 * page at each call.
 */
const test = base.extend<{ openPage: () => Promise<Page> }, { code: string }>({
  // oxlint-disable-next-line no-empty-pattern -- Playwright reads the pattern
  code: [async ({}, use) => use(await bundle(new URL('callPage.ts', import.meta.url))), { scope: 'worker' }],
  openPage: async ({ browser, origin, code }, use) => {
    const pages: Page[] = []
    await use(async () => {
      const page = await (await browser.newContext()).newPage()
      pages.push(page)
      // Any small page of the services will do.
      await page.goto(`${origin}/services/media/defaults/photo.png`)
      await page.evaluate(code)
      return page
    })
    // Closing the contexts also ends the calls a test left open, so that its pages do not linger
    // in a channel during the next test.
    for (const page of pages) await page.context().close()
  },
})

const usersOf = (page: Page) => page.evaluate(() => call.users())
/** Joins, and gives the number by which the others know the page. */
async function join(page: Page, role: typeof host | typeof viewer) {
  await page.evaluate(role => call.join(role), role)
  // The uid counts as given once it is no longer 0; read earlier, it would name nobody to the
  // other pages.
  await expect.poll(() => page.evaluate(() => call.uid())).not.toBe(0)
  return page.evaluate(() => call.uid())
}
const meet = (page: Page, uid: number) => page.evaluate(uid => call.meets(uid), uid)

test('viewers see and hear the host, whose camera and microphone go off and on, and hear at once that the show is over', async ({
  openPage,
}) => {
  const [first, holly, second] = [await openPage(), await openPage(), await openPage()]
  await join(first, viewer)
  const uid = await join(holly, host)
  await join(second, viewer)
  // One viewer came before the host and one after. Both must end with this one user, as toEqual
  // fails on any further uid.
  for (const page of [first, second]) {
    await expect.poll(() => usersOf(page)).toEqual({ [uid]: onAir })
    await meet(page, uid)
    expect(await page.evaluate(() => call.asked)).toEqual([])
  }

  await holly.evaluate(() => call.engine.muteLocalVideoStream(true))
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: { ...onAir, picture: stopped } })
  // One poll covers both switches: the picture has to be back while the sound is stopped.
  await holly.evaluate(() => call.engine.muteLocalAudioStream(true))
  await holly.evaluate(() => call.engine.muteLocalVideoStream(false))
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: { ...onAir, sound: stopped } })
  await holly.evaluate(() => call.engine.muteLocalAudioStream(false))
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: onAir })
  await meet(first, uid)

  await holly.evaluate(() => call.engine.leaveChannel())
  for (const page of [first, second]) await expect.poll(() => usersOf(page), { timeout: 2000 }).toEqual({})
})

test('a guest goes on stage with the camera off, and off again', async ({ openPage }) => {
  const [holly, guest] = [await openPage(), await openPage()]
  const hostUid = await join(holly, host)
  const uid = await join(guest, viewer)
  // Muting comes before the change of role, so that going on stage asks for the microphone alone.
  await guest.evaluate(async role => {
    await call.engine.muteLocalVideoStream(true)
    await call.engine.setClientRole(role)
  }, host)
  await expect.poll(() => usersOf(holly)).toEqual({ [uid]: { sound: decoding, picture: stopped } })
  expect(await guest.evaluate(() => call.asked)).toEqual(['audio'])
  await guest.evaluate(() => call.engine.muteLocalVideoStream(false))
  await expect.poll(() => usersOf(holly)).toEqual({ [uid]: onAir })
  const cameras = await guest.evaluate(async () => {
    // Both are called without the engine in front, so they may not depend on this. Three switches
    // at once must still leave a single video track in the page's own stream, which sourceOf gives
    // for 0.
    const { switchCamera, sourceOf } = call.engine
    await Promise.all([switchCamera(), switchCamera(), switchCamera()])
    return (sourceOf(0) as MediaStream).getVideoTracks().length
  })
  expect(cameras).toBe(1)
  await Promise.all([meet(holly, uid), meet(guest, hostUid)])

  await guest.evaluate(role => call.engine.setClientRole(role), viewer)
  await expect.poll(() => usersOf(holly)).toEqual({})
  expect(await usersOf(guest)).toEqual({ [hostUid]: onAir })
})

test('a camera or microphone that was refused or pulled out is back as soon as there is one', async ({ openPage }) => {
  const [holly, first] = [await openPage(), await openPage()]
  await holly.evaluate(() => call.refuse(true))
  const uid = await join(holly, host)
  await join(first, viewer)
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: onAir })
  await holly.evaluate(async () => {
    call.refuse(false)
    // Emptied after the refusal ends, so the list counts what follows: the loop, which ends
    // unmuted, and the loss of devices. Two requests of each kind have to do for all of that;
    // their order is free, hence the sorting.
    call.asked.length = 0
    for (const isMuted of [true, false, true, false]) {
      await call.engine.muteLocalAudioStream(isMuted)
      await call.engine.muteLocalVideoStream(isMuted)
    }
  })
  await meet(first, uid)
  await holly.evaluate(() => call.loseDevices())
  await meet(first, uid)
  expect((await holly.evaluate(() => call.asked)).toSorted()).toEqual(['audio', 'audio', 'video', 'video'])
})

test('a lost channel interrupts no picture, and whoever comes afterwards sees the host, too', async ({
  openPage,
  control,
}) => {
  const [holly, first, second] = [await openPage(), await openPage(), await openPage()]
  const uid = await join(holly, host)
  await join(first, viewer)
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: onAir })
  await control.cut(3000)
  await first.waitForTimeout(2000)
  await meet(first, uid)
  await join(second, viewer)
  await expect.poll(() => usersOf(second)).toEqual({ [uid]: onAir })
  await meet(second, uid)
  expect(await first.evaluate(() => call.left)).toEqual([])

  await holly.evaluate(() => call.loseConnections())
  // First frozen, then decoding under the same uid: the viewer keeps the host through the loss
  // instead of dropping them and meeting a new user.
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: { picture: frozen, sound: frozen } })
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: onAir })
  await meet(first, uid)
})

test('a clip stands in for the host of a staged show', async ({ openPage, control }) => {
  const { shows } = await control.names()
  const page = await openPage()
  // Evaluate takes a single argument, so role and show travel as a tuple, and as const keeps their
  // types apart.
  await page.evaluate(([role, show]) => call.join(role, show), [viewer, shows['show-on-air']] as const)
  await expect.poll(() => usersOf(page)).toEqual({ 1: onAir })
  expect(await page.evaluate(() => call.engine.sourceOf(1))).toMatch(/\.mp4$/)
})

test('a host whose page is gone is gone, and nobody is in two channels', async ({ openPage }) => {
  const [holly, first] = [await openPage(), await openPage()]
  const uid = await join(holly, host)
  await join(first, viewer)
  await expect.poll(() => usersOf(first)).toEqual({ [uid]: onAir })
  await expect(first.evaluate(() => call.engine.joinChannel('', 'another', 0))).rejects.toThrow('another channel')
  await holly.close()
  // Nobody tells: a browser gives a connection up in its own time.
  await expect.poll(() => usersOf(first)).toEqual({})
})
