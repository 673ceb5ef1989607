import { copyFileSync, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { expect } from 'vitest'
import { isAndroid, recordOf, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

test('a photo from the library becomes the picture of one’s profile', async ({ openPhone }) => {
  const iris = openPhone({ photo, storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
  const picture = async () => (await recordOf('iris')).imageId
  const before = await picture()
  await iris.press('Edit')
  await iris.press('Choose from library')
  await expect.poll(picture).not.toBe(before)
})

test('no photo of an identity document stays on the phone', async ({ openPhone }) => {
  const passport = new URL(`../.data/phone/passport-${isAndroid}.png`, import.meta.url)
  copyFileSync(new URL(photo), passport)
  const fern = openPhone({ photo: passport.href, storage: await sessionOf('fern') })
  await fern.sees('My Feed')
  fern.opens('SelectIdentityDocument', { type: 'cni' })
  await fern.press('NEXT')
  await fern.press('Import an image')
  await fern.sees('Remove the photo')
  expect(existsSync(passport)).toBe(true)
  await fern.press('Back')
  await fern.press('Close')
  await expect.poll(() => existsSync(passport)).toBe(false)
})

test('a large photo goes up smaller, and the smaller copy stays nowhere', async ({ openPhone, control }) => {
  const large = new URL(`../.data/phone/large-${isAndroid}.png`, import.meta.url)
  writeFileSync(large, Buffer.concat([readFileSync(new URL(photo)), Buffer.alloc(500_000)]))
  const iris = openPhone({ photo: large.href, storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
  const sent = async () => (await control.data('uploads')).at(-1)?.base64
  await iris.press('Edit')
  await iris.press('Choose from library')
  await expect.poll(sent).toBe(readFileSync(new URL(photo), 'base64'))
  await expect.poll(() => existsSync(new URL(`${large.href}.small`))).toBe(false)
})

test('a camera that may not be used says so', async ({ openPhone }) => {
  const iris = openPhone({ denies: ['camera'], storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
  await iris.press('Edit')
  await iris.press('Take a photo')
  await iris.sees('camera')
})

test.runIf(isAndroid)(
  'a photo for a profile or a review is there when the phone has ended the app behind its camera',
  async ({ openPhone, control }) => {
    const picture = async (username = 'iris') => (await recordOf(username)).imageId
    const before = await picture()
    const ofMoss = await picture('moss')
    const first = openPhone({ hasNoWayBack: true, storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
    const { storage, keychain } = first.phone.device
    const takesPhoto = async (asker: string) => {
      await first.press('Take a photo')
      await expect.poll(() => [...storage.values()].join()).toContain(asker)
      return { storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain), photoOfLastRun: photo }
    }
    await first.press('Edit')
    const left = await takesPhoto('ProfileModal')
    // Somebody else has signed in since.
    const moss = openPhone({ ...left, storage: { ...left.storage, ...(await sessionOf('moss')) }, keychain: {} })
    await moss.sees('My Feed')
    await expect.poll(() => moss.phone.device.storage.has('PHOTO_ASKED_BY')).toBe(false)
    await moss.waits()
    expect(await picture('moss')).toBe(ofMoss)
    openPhone(left)
    await expect.poll(() => picture()).not.toBe(before)

    first.opens('AddReview', { bookingId: (await control.names()).orders['order-completed'] })
    await first.type('Describe your experience here', 'Well rooted')
    await expect.poll(() => [...storage.values()].join()).toContain('Well rooted')
    await first.press('A photo of your plant • optional')
    const second = openPhone(await takesPhoto('["AddReview"'))
    await second.sees('Remove the photo')
    await second.sees('Describe your experience here')
  },
)
