import { expect, test } from 'vitest'
import { addressOf } from './place.ts'

const part = (types: string, long_name: string, short_name = long_name) => ({
  types: types.split(' '),
  long_name,
  short_name,
})
const components = [
  part('street_number', '214'),
  part('route', 'Maple Street', 'Maple St'),
  part('neighborhood political', 'Flatbush'),
  part('locality political', 'Kings'),
  part('administrative_area_level_1 political', 'New York', 'NY'),
  part('country political', 'United States', 'US'),
]
const without = (...types: string[]) => components.filter(one => !one.types.some(type => types.includes(type)))

test('the address of a place', () => {
  const place = {
    formatted_address: '214 Maple St, Flatbush, NY, USA',
    address_components: components,
    geometry: { location: { lat: 40.6, lng: -73.9 } },
  }
  expect(addressOf(place)).toEqual({
    origin: { _sdkType: 'LatLng', lat: 40.6, lng: -73.9 },
    address: '214 Maple St, Flatbush, NY, USA',
    city: 'Flatbush',
    country: 'US',
    state: 'NY',
    street1: '214 Maple Street',
    zip: undefined,
  })
})

test.each([
  ['the first part that the address names', 'Kings, NY', components, { city: 'Kings' }],
  ['no part that it names', 'Brooklyn, NY', components, { city: null }],
  ['no street', '', without('route'), { street1: '214' }],
  ['no number', '', without('street_number'), { street1: 'Maple Street' }],
  ['neither', '', without('street_number', 'route'), { street1: '' }],
  ['nothing', '', undefined, { city: null, street1: '', country: undefined, origin: undefined }],
])('a place with %s', (_, formatted_address, address_components, expected) => {
  expect(addressOf({ formatted_address, address_components })).toMatchObject(expected)
})
