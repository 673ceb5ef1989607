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
