import { expect, test } from 'vitest'
import { maskContactDetails, ownLink, replaceTextMask } from './contactMasking.ts'

const sites = {
  ownHosts: ['www.fernquill.test', 'fern.link'],
  allowedSiteNames: ['ups', 'parceltracking'],
  rivalMarketplace: 'rivalplants',
}
const plant = 'https://www.fernquill.test/l/4155551234?a=etsy'

test.each([
  ['', ''],
  ['Is it $10.50 with moss?', 'Is it $10.50 with moss?'],
  ['call me 415-555-1234', 'call me #'],
  ['call (415) 555-1234', 'call (#'],
  ['I am @leafy.one now', 'I am# now'],
  ['@leafy', '@leafy'],
  ['See WWW.plants.shop/pots?a=1 or this.that', 'See # or #'],
  ['Track it: ups.com/1, call 415 555 1234', 'Track it: ups.com/1, call 415 555 1234'],
  ['notups.com and plants.shop', 'notups.com and plants.shop'],
  ['UPS.com', '#'],
  ['on fb there', 'on#there'],
  ['fb', 'fb'],
  ['big fbx', 'big fbx'],
  ['call\nig me', 'call\n#me'],
  ['Betsy takes PayPal, RivalPlants too', 'B# takes #, # too'],
  ['leaf@post.test or LEAF@POST.TEST', '# or #'],
  // Our own site is one more that may be named, and no step takes its links apart.
  [`${plant}, fern.link/etsy, or 415 555 1234 on Etsy`, `${plant}, fern.link/etsy, or 415 555 1234 on #`],
  ['www.fernquill.test.evil.io/l/1', '#'],
  ['notfern.link/l/1', '#'],
  ['me@fern.link', '#'],
])('of “%s” others read “%s”', (text, masked) => {
  expect(maskContactDetails(text, sites).replaceAll('_contact_mask_', '#')).toBe(masked)
})

test.each([
  ['Look: https://www.fernquill.test/l/1.', 'https://www.fernquill.test/l/1'],
  ['(fern.link/abc)', 'fern.link/abc'],
  ['evil.io/fern.link', undefined],
  ['fern.linked.io', undefined],
])('of “%s” the link is %s', (text, link) => {
  expect(text.match(ownLink(sites))?.[0]).toBe(link)
})

test('a reader sees that something was hidden', () => {
  expect(replaceTextMask('_contact_mask_ or _contact_mask_', '*****')).toBe('[*****] or [*****]')
})
