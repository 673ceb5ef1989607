/*
 * Checks what a listing stores of its shipping values and with which address a seller's next form
 * begins. The first two tests run serializeShipping, which turns one address into a public
 * location, a private address and a position. The last runs lastShipFrom, which chooses between
 * two stored addresses.
 */
import { expect, test } from 'vitest'
import { lastShipFrom, noPackage, serializeShipping, type ShippingValues } from './shipFrom.ts'

const origin = { _sdkType: 'LatLng', lat: 45.5, lng: -122.6 } as const
const inCountry = (country?: string) => ({
  street1: '1 Fern Way',
  city: 'Portland',
  state: 'OR',
  zip: '97209',
  country,
})

// A missing country gives 'US' as `countryFrom`, though `location` keeps it undefined. From 'CA'
// it is `ownShipping` that comes out true, even where only `ownPlatformShipping` was ticked.
test.each<[country: string | undefined, ways: Partial<ShippingValues>, sent: object]>([
  ['US', {}, { ownShipping: false, ownPlatformShipping: false, countryFrom: 'US' }],
  ['us', { ownPlatformShipping: true }, { ownShipping: false, ownPlatformShipping: true, countryFrom: 'US' }],
  [undefined, { ownShipping: true }, { ownShipping: true, ownPlatformShipping: false, countryFrom: 'US' }],
  ['CA', { ownPlatformShipping: true }, { ownShipping: true, ownPlatformShipping: false, countryFrom: 'CA' }],
])('from %s with %j a listing says %j', (country, ways, sent) => {
  const address = inCountry(country)
  const shipping = { shippingPackage: noPackage, ownShipping: false, ownPlatformShipping: false, ...ways }
  const { geolocation, publicData, privateData } = serializeShipping(
    { ...shipping, shippingAddressFrom: { ...address, origin } },
    { firstName: 'Rowan', lastName: 'Fern' },
  )
  expect(geolocation).toBe(origin)
  expect(publicData).toMatchObject({ ...sent, location: { city: 'Portland', state: 'OR', zip: '97209', country } })
  expect(publicData.location).not.toHaveProperty('street1')
  // An extra key with a value would fail here, so the private address has to come without
  // `origin`.
  expect(privateData).toEqual({ shippingAddressFrom: { ...address, name: 'Rowan Fern' } })
})

// Both rows keep the same `address` text and `origin`; for Salem, which that text does not
// contain, no position is expected.
test.each([
  ['Portland', origin],
  ['Salem', undefined],
])('of an address in Portland whose town now reads %s, the position is %j', (city, position) => {
  const shippingAddressFrom = { ...inCountry('US'), address: '1 Fern Way, Portland, OR 97209, USA', city, origin }
  const values = { shippingAddressFrom, shippingPackage: noPackage, ownShipping: false, ownPlatformShipping: false }
  expect(serializeShipping(values, {}).geolocation).toBe(position)
})

test('the first plant ships from the address of its seller as a buyer, who tells nobody their number by it', () => {
  const { street1, city } = inCountry()
  const address = { street1, city, name: 'Rowan', phone: '+12125550123', country: 'United States' }
  expect(lastShipFrom({ protectedData: { address } })).toEqual({ street1, city, country: 'US' })
  // A stored `shippingAddressFrom` wins as a whole: no street is filled in from `address`.
  expect(lastShipFrom({ protectedData: { address, shippingAddressFrom: { city: 'Salem', origin } } })).toEqual({
    city: 'Salem',
    origin,
  })
})
