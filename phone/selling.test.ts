import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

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
