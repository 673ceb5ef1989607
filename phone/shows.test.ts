import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

// What a host was at when the phone ended the app behind its camera.
for (const { what, route, name = '', button = 'Add a photo' } of [
  { what: 'a plant that was begun', route: 'EditLiveSession', name: 'Hoya Kerrii' },
  { what: 'a plant that began with it', route: 'EditLiveSession', button: 'Add photo' },
  { what: 'the form for a show', route: 'ScheduleNewLive' },
])
  test.runIf(isAndroid)(`a photo comes back to ${what} when the app starts again`, async ({ openPhone, control }) => {
    const { shows } = await control.names()
    const first = openPhone({ hasNoWayBack: true, storage: await sessionOf('holly') })
    const { storage, keychain } = first.phone.device
    const isKept = (text: string) => expect.poll(() => [...storage.values()].join()).toContain(text)
    await first.sees('My Feed')
    first.opens(route, { liveId: shows['show-coming'] })
    if (name) {
      await first.press('Add Plant +')
      await first.type('Plant Name', name)
      await isKept(name)
    }
    await first.press(button)
    await first.press('Take a photo')
    await isKept(route)

    const kept = { storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain) }
    const second = openPhone({ ...kept, photoOfLastRun: photo })
    if (name) await second.sees(name)
    if (route === 'EditLiveSession') await second.press('Not added yet. Tap to go on.')
    await second.sees('Photo 1 of 1')
  })

test('the preview of a show ends while somebody is away from the app', async ({ openPhone }) => {
  const iris = openPhone({ storage: await sessionOf('iris') })
  const isWatching = (is: boolean) => expect.poll(() => iris.phone.device.video.channel !== undefined).toBe(is)
  await iris.sees('My Feed')
  await iris.press('Live')
  await isWatching(true)
  iris.phone.turnTo('background')
  await isWatching(false)
  iris.phone.turnTo('active')
  await isWatching(true)
})

test('what a host puts up on one phone is bid for and won on another', async ({ openPhone, control }) => {
  const { shows } = await control.names()
  const storage = { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' }
  const open = async (username: string) => {
    const somebody = openPhone({ keychain: await sessionOf(username), storage })
    await somebody.sees('My Feed')
    return somebody
  }
  const [holly, iris] = [await open('holly'), await open('iris')]
  holly.opens('Gallery', { section: 'LiveShows' })
  await holly.type('Show', shows['show-on-air']!)
  await holly.press('Open as host')
  iris.opens('LiveSession', { liveId: shows['show-on-air'] })
  await iris.press('Select USPS Priority Mail $12.50')
  await holly.sees('2 watching')

  await holly.press('Add Plant')
  await holly.press('Auction')
  await holly.type('Plant Name', 'Alocasia Zebrina')
  await holly.type('Start Price', '15')
  await holly.press(':20')
  await holly.press('Add & pin')
  await holly.press('Start Auction')
  await iris.press('Set Bid')
  await iris.type('Your bid in dollars', '31')
  await iris.press('Place bid')
  await holly.sees('iris bid $31!')
  await iris.sees('You just won Alocasia Zebrina 🌱!')
  await expect.poll(async () => (await control.boughtBy('iris')).at(-1)).toMatchObject({ state: 'pending-confirm' })
})
