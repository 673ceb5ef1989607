import { setTimeout } from 'node:timers/promises'
import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

test('a room has the call after a preview of it, its guest goes on stage and off, and the preview comes back', async ({
  openPhone,
  control,
}) => {
  const { shows } = await control.names()
  const channel = shows['show-on-air']
  const somebody = openPhone()
  const { video } = somebody.phone.device
  const isNow = (call: typeof video) => expect.poll(() => video).toEqual({ channel, ...call })
  const watching = { isOnStage: false, isSilent: true, isDark: true }

  await somebody.sees('My Feed')
  somebody.opens('Gallery', { section: 'LiveVideo' })
  await isNow({ ...watching, isDeaf: true })
  await somebody.press('Open the room')
  await isNow({ ...watching, isDeaf: false })

  await somebody.press('Go on stage without a camera')
  const asked = isAndroid && { hasAsked: true }
  await isNow({ isOnStage: true, isSilent: false, isDark: true, isDeaf: false, ...asked })
  await somebody.press('Video')
  await isNow({ isOnStage: true, isSilent: false, isDark: false, isDeaf: false, ...asked })
  await somebody.press('Leave the stage')
  await isNow({ ...watching, isDeaf: false, ...asked })

  await somebody.press('Leave the room')
  await isNow({ ...watching, isDeaf: true, ...asked })
})

test('a host who keeps the camera from the app is shown without it, and led to the settings', async ({
  openPhone,
  control,
}) => {
  const { shows } = await control.names()
  const holly = openPhone({
    keychain: await sessionOf('holly'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
    denies: ['camera'],
  })
  await holly.sees('My Feed')
  holly.opens('Gallery', { section: 'LiveShows' })
  await holly.type('Show', shows['show-on-air']!)
  await holly.press('Open as host')
  const { video, outside } = holly.phone.device
  await expect.poll(() => video).toMatchObject({ isOnStage: true, isDark: false })
  await holly.press('More')
  await expect.poll(() => video).toMatchObject({ isDark: true, isSilent: true })
  await holly.press('Camera')
  await holly.press('Go to settings')
  await expect.poll(() => outside).toContain('the settings of the app')
})

test('plants are photographed in the show; what fails while the host is away is said on return, one after another', async ({
  openPhone,
  control,
}) => {
  const { shows } = await control.names()
  const holly = openPhone({
    photo,
    keychain: await sessionOf('holly'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await holly.sees('My Feed')
  holly.opens('Gallery', { section: 'LiveShows' })
  await holly.type('Show', shows['show-on-air']!)
  await holly.press('Open as host')
  await expect.poll(() => holly.phone.device.video).toMatchObject({ isOnStage: true, isDark: false })
  await control.fail({ path: '*images/upload', status: 500, held: true, times: 2 })
  const names = ['Hoya Kerrii', 'Hoya Obovata']
  const photos = async () => {
    const listings = await control.data('listings')
    return names.map(name => listings.find(({ title }) => title.startsWith(name))?.imageIds.length)
  }
  for (const [place, name] of names.entries()) {
    await holly.press('Photograph a plant')
    await holly.press('Take the photo')
    await holly.sees('Remove photo')
    if (place === 0) await holly.press('Sell')
    await holly.type('Plant Name', name)
    await holly.type('Price', '12')
    await holly.press('Add')
    await expect.poll(holly.read).not.toContain('Package Dimensions')
  }
  await expect.poll(photos).toEqual([0, 0])
  holly.phone.turnTo('background')
  await control.release()
  // The answers come meanwhile.
  await setTimeout(500)
  holly.phone.turnTo('active')
  for (const _ of names) {
    await holly.sees('could not be saved')
    await holly.press('Try again')
  }
  await expect.poll(photos).toEqual([1, 1])
})

test('the sounds of a room play without a call, too', async ({ openPhone }) => {
  const somebody = openPhone()
  await somebody.sees('My Feed')
  somebody.opens('Gallery', { section: 'LiveSounds' })
  const { video } = somebody.phone.device
  const played = new Set<string | undefined>()
  for (const name of ['A bid', 'An auction begins', 'An auction ends', 'Another plant']) {
    await somebody.press(name)
    await expect.poll(() => video.sound && !played.has(video.sound)).toBe(true)
    played.add(video.sound)
  }
  expect(video.channel).toBeUndefined()
})
