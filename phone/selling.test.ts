import { expect, vi } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'
import type { Setup } from './played/device.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href
const box = { length: '9', width: '6', height: '6', weight: '2' }
const lastListingValues = { genus: 'hoya', species: 'Kerrii', shippingPackage: box }

test('an auction is listed from a phone; a photo that was picked twice is there once', async ({
  openPhone,
  control,
}) => {
  await control.put('user', { protectedData: { lastListingValues } }, 'fern')
  const fern = openPhone({ photo, storage: await sessionOf('fern') })
  await fern.sees('Profile')
  fern.opens('EditListingOnlyStep', { isListingAuction: true })
  for (const _ of [1, 2]) {
    await fern.press('Add a photo')
    await fern.press('Choose from library')
  }
  await fern.sees('Photo 1 of 1')
  await fern.type('Starting bid', '19.99')
  await fern.type('Reserve price', '30')

  await fern.press(/^Auction end date/)
  await fern.press(/day, \w+ 28$/)
  await fern.press(/^Hour/)
  await fern.press('2 pm')
  await fern.press(/^Minutes/)
  await fern.press('30')
  await fern.press(/2:30 PM$/)
  await fern.press(/^You agree/)
  await fern.press('PUBLISH')
  await fern.sees('Hoya Kerrii')
  const listing = (await control.data('listings')).at(-1)
  expect(listing).toMatchObject({ price: { amount: 1999 }, imageIds: [expect.any(String)] })
})

test.runIf(isAndroid)(
  'a phone that ends the app behind its camera costs neither the photo nor the form, also before anything was typed',
  async ({ openPhone, control }) => {
    await control.put('user', { protectedData: { lastListingValues } }, 'fern')
    const first = openPhone({ hasNoWayBack: true, storage: await sessionOf('fern') })
    await first.sees('Profile')
    first.opens('EditListingOnlyStep')
    await first.press('Add a photo')
    await first.press('Take a photo')
    first.phone.turnTo('background')
    const { storage, keychain } = first.phone.device
    await expect.poll(() => [...storage.values()].join()).toContain('EditListingOnlyStep')

    const kept = { storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain) }
    const second = openPhone({ ...kept, photoOfLastRun: photo })
    await second.sees('Photo 1 of 1')
    await second.type('Price', '25')
    await second.press(/^You agree/)
    await second.press('PUBLISH')
    await second.sees('Hoya Kerrii')
    const listing = (await control.data('listings')).at(-1)
    expect(listing).toMatchObject({ price: { amount: 2500 }, imageIds: [expect.any(String)] })
    expect([...second.phone.device.storage.values()].join()).not.toContain('EditListingOnlyStep')
  },
)

test.runIf(isAndroid)(
  'a photo for a message comes back to its chat, and not into the listing that lay open beneath',
  async ({ openPhone, control }) => {
    const txId = (await control.names()).orders['order-purchased']
    const first = openPhone({ hasNoWayBack: true, storage: await sessionOf('iris') })
    await first.sees('Profile')
    first.opens('EditListingOnlyStep')
    await first.type('Species or Tradename', 'Kerrii')
    first.opens('Messenger', { txId })
    await first.press('Add photos')
    await first.press('Take a photo')
    first.phone.turnTo('background')
    const { storage, keychain } = first.phone.device
    await expect.poll(() => [...storage.values()].join()).toContain('Kerrii')
    await expect.poll(() => storage.get('PHOTO_ASKED_BY')).toContain('Messenger')

    const kept = { storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain) }
    const second = openPhone({ ...kept, photoOfLastRun: photo })
    await second.press('Try again')
    const said = async () => (await control.data('messages')).filter(({ orderId }) => orderId === txId).at(-1)?.content
    await expect.poll(said).toMatch(/^\s*http\S+\.png$/)
    await second.press('Close')
    await second.sees('Add a photo')
    await second.waits()
    const labels = [...second.phone.views.shown()].map(({ props }) => props['aria-label'] ?? props.accessibilityLabel)
    expect(labels.join()).not.toContain('Photo 1')
  },
)

test.runIf(isAndroid)(
  'a listing that was being published when the phone ended the app is on sale once, as it was typed last',
  async ({ openPhone, control }) => {
    await control.put('user', { protectedData: { lastListingValues } }, 'fern')
    const first = openPhone({ photo, storage: await sessionOf('fern') })
    await first.sees('Profile')
    first.opens('EditListingOnlyStep')
    await first.press('Add a photo')
    await first.press('Choose from library')
    await first.type('Price', '25')
    await first.press(/^You agree/)
    const publish = '*/own_listings/publish_draft'
    await control.fail({ path: publish, held: true })
    await first.press('PUBLISH')
    await expect.poll(() => control.requests(publish)).toHaveLength(1)
    first.phone.turnTo('background')
    const { storage, keychain } = first.phone.device
    const onDevice = () => [...storage.values()].join()
    await expect.poll(onDevice).toContain('EditListingOnlyStep')
    const kept = { storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain) }
    await control.release()
    await expect.poll(onDevice).not.toContain('EditListingOnlyStep')

    const second = openPhone(kept)
    await second.sees('Photo 1 of 1')
    await second.type('Price', '40')
    await second.press('PUBLISH')
    const listings = async () => (await control.data('listings')).filter(({ privateData }) => privateData.savedAt)
    const asTyped = { state: 'published', price: { amount: 4000 }, imageIds: [expect.any(String)] }
    await expect.poll(listings).toMatchObject([asTyped])
  },
)

test('the line of an invoice that was typed on a phone is there after a restart, and can be deleted', async ({
  openPhone,
}) => {
  const open = async (kept: Setup) => {
    const fern = openPhone(kept)
    await fern.sees('Profile')
    fern.opens('QuickPay')
    return fern
  }
  const first = await open({ storage: await sessionOf('fern') })
  await first.type('Plant Name', 'Hoya kerrii')
  await first.type('Price', '25')
  await first.type('Invoice to', 'Ana')
  await first.press('Save')
  await first.sees('Hoya kerrii')
  const lines = ({ phone }: typeof first) =>
    [...phone.device.storage.keys()].filter(key => key.startsWith('QuickPayPlants'))
  await vi.waitFor(() => expect(lines(first)).toHaveLength(1))

  const { storage, keychain } = first.phone.device
  const second = await open({ storage: Object.fromEntries(storage), keychain: Object.fromEntries(keychain) })
  await second.press('Delete: Hoya kerrii')
  await second.press('Delete')
  await vi.waitFor(() => expect(lines(second)).toEqual([]))
})

test('a description opens over the keyboard of the page, gets its own, and closes with that', async ({ openPhone }) => {
  const fern = openPhone({ storage: await sessionOf('fern') })
  const { phone } = fern
  const commands: string[] = []
  phone.views.onCommand('AndroidTextInput', command => void commands.push(command))
  const isOpen = () =>
    [...phone.views.shown()].some(({ family, props }) => family.viewName.endsWith('ModalHostView') && props.visible)
  await fern.sees('Profile')
  fern.opens('EditListingOnlyStep')
  await fern.type('Species or Tradename', 'Kerrii')
  phone.keyboard('DidShow')

  await fern.press(/^Description/)
  await expect.poll(isOpen).toBe(true)
  phone.keyboard('DidHide')
  await fern.waits()
  expect(isOpen()).toBe(true)
  // Android opens none for a field that was there before its window.
  if (isAndroid) await expect.poll(() => commands).toEqual(['focus'])

  phone.keyboard('DidShow')
  await fern.type('Description or Terms of Sale', 'Ships on Mondays')
  phone.keyboard('DidHide')
  await expect.poll(isOpen).toBe(false)
  await fern.sees('Ships on Mondays')
})

test('a first listing is published when its seller comes back from the page of the payment provider', async ({
  openPhone,
  control,
}) => {
  await control.put('user', { protectedData: { lastListingValues } }, 'basil')
  const basil = openPhone({ photo, storage: await sessionOf('basil') })
  await basil.sees('Profile')
  basil.opens('EditListingOnlyStep')
  await basil.press('Add a photo')
  await basil.press('Take a photo')
  await basil.type('Price', '25')
  await basil.press(/^You agree/)
  await basil.press('PUBLISH')
  await basil.press('Continue to Stripe')
  await basil.type('Account number', '000123456789')
  await basil.type('Routing number', '110000000')
  await basil.press('PUBLISH')
  const { views, web } = basil.phone
  // Its button waits for the address of the page.
  const openPage = async () => {
    await basil.press('Continue to Stripe')
    return [...views.shown()].map(({ family }) => family.viewName)
  }
  await expect.poll(openPage).toContain('RNCWebView')
  await web.goTo()
  await web.goTo('http://localhost:3000/')
  await basil.sees('Hoya Kerrii')
  await expect.poll(async () => (await control.data('listings')).at(-1)).toMatchObject({ state: 'published' })
})

test('an invoice goes out as its link alone, from an iPhone with a few words', async ({ openPhone, control }) => {
  await control.put('user', { protectedData: { lastListingValues } }, 'fern')
  const fern = openPhone({ storage: await sessionOf('fern') })
  await fern.sees('Profile')
  fern.opens('QuickPay')
  await fern.type('Plant Name', 'Hoya kerrii')
  await fern.type('Price', '25')
  await fern.type('Invoice to', 'Ana')
  await fern.press('Save')
  await fern.press('Shipping')
  await fern.press(/^You agree/)
  await fern.press('Save')
  await fern.press('Share')
  const words = isAndroid ? /^http\S+$/ : /^Ana .* - http\S+$/
  await expect.poll(() => fern.phone.device.outside).toEqual([expect.stringMatching(words)])
})
