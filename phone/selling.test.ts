import { expect, vi } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'
import type { Setup } from './played/device.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

test('an auction is listed from a phone; a photo that was picked twice is there once', async ({
  openPhone,
  control,
}) => {
  const box = { length: '9', width: '6', height: '6', weight: '2' }
  const lastListingValues = { genus: 'hoya', species: 'Kerrii', shippingPackage: box }
  await control.put('user', { protectedData: { lastListingValues } }, 'fern')
  const fern = openPhone({ photo, storage: await sessionOf('fern') })
  await fern.sees('Profile')
  const navigationParams = JSON.stringify({ isListingAuction: true })
  fern.phone.push('click', { additionalData: { screenNavigation: 'EditListingOnlyStep', navigationParams } })
  for (const _ of [1, 2]) {
    await fern.press('Add a photo')
    await fern.press('Choose from library')
  }
  await fern.sees('Photo 1 of 1')
  await fern.type('Starting bid', '19.99')
  await fern.type('Reserve price', '30')

  const gone = async () => isAndroid || fern.happens('ModalHostView', 'topDismiss')
  await fern.press(/^Auction end date/)
  await fern.press(/day, \w+ 28$/)
  await fern.press(/^Hour/)
  await fern.press('2 pm')
  await gone()
  await fern.press(/^Minutes/)
  await fern.press('30')
  await gone()
  await fern.press(/2:30 PM$/)
  await gone()
  await fern.press(/^You agree/)
  await fern.press('PUBLISH')
  await fern.sees('Hoya Kerrii')
  const listing = (await control.data('listings')).at(-1)
  expect(listing).toMatchObject({ price: { amount: 1999 }, imageIds: [expect.any(String)] })
})

test('the line of an invoice that was typed on a phone is there after a restart, and can be deleted', async ({
  openPhone,
}) => {
  const open = async (kept: Setup) => {
    const fern = openPhone(kept)
    await fern.sees('Profile')
    fern.phone.push('click', { additionalData: { screenNavigation: 'QuickPay' } })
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
