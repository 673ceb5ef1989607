import { expect, test } from 'vitest'
import { mistakesIn, yup } from '../../../domain/schema.ts'
import type { ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { shippingRules } from './shippingRules.ts'

const address = {
  address: 'All of it',
  street1: '1 Fern Way',
  city: 'Portland',
  state: 'OR',
  zip: '97209',
  country: 'US',
}
const box = { length: '12', width: '5.5', height: '0.1', weight: '2' }
const sound: ShippingValues = {
  shippingAddressFrom: address,
  shippingPackage: box,
  ownShipping: false,
  ownPlatformShipping: false,
}
const needed = 'This field is required.'
const unpicked = 'Please choose your address from the suggestions.'
const abroad = 'You cannot post your listing outside of the United States'

const at = (path: string, message = needed) => ({ [path]: message })
test.each<[what: string, values: Partial<ShippingValues>, mayShipFromAbroad: boolean, mistakes: object]>([
  ['a sound one', {}, false, {}],
  ['lower case', { shippingAddressFrom: { ...address, country: 'us' } }, false, {}],
  ['no zip', { shippingAddressFrom: { ...address, zip: ' ' } }, false, at('shippingAddressFrom.zip')],
  [
    'no country',
    { shippingAddressFrom: { ...address, country: '' } },
    false,
    at('shippingAddressFrom.country', unpicked),
  ],
  ['Canada', { shippingAddressFrom: { ...address, country: 'CA' } }, false, at('shippingAddressFrom.country', abroad)],
  [
    'Canada without a box, for who may',
    { shippingAddressFrom: { ...address, country: 'CA' }, shippingPackage: { ...box, width: '' } },
    true,
    {},
  ],
  ['no width', { shippingPackage: { ...box, width: '' } }, false, at('shippingPackage.width')],
  ['two points', { shippingPackage: { ...box, width: '1.2.3' } }, false, at('shippingPackage.width')],
  ['nothing wide', { shippingPackage: { ...box, width: '0.09' } }, false, at('shippingPackage.width')],
  ['no width, picked up', { shippingPackage: { ...box, width: '' }, ownShipping: true }, false, {}],
])('%s', (_, values, mayShipFromAbroad, mistakes) => {
  const all = { ...sound, ...values }
  expect(mistakesIn(yup.object(shippingRules(all, mayShipFromAbroad)), all)).toEqual(mistakes)
})
