import { expect, it } from 'vitest'
import { isBelow, isForOtherApps, leadsBack, webAddress, withMobileMark } from './webAddress.ts'

const home = 'https://fernquill.test'
const ways = ['/membership-success', '/membership/']

it.each([
  ['https://fernquill.test', true],
  ['https://fernquill.test/', true],
  ['https://fernquill.test/?fromMobile=1', false],
  ['https://fernquill.test/membership', true],
  ['https://fernquill.test/membership-success/?session=1', true],
  ['https://fernquill.test/api/login-redirect?path=/membership', false],
  ['https://fernquill.test/help', false],
  ['http://fernquill.test/membership', false],
  ['https://fernquill.test.evil.example/membership', false],
  ['https://evil.example/?next=https://fernquill.test/membership', false],
  ['https://fernquill.test@evil.example/membership', false],
  ['about:blank', false],
])('%s leads back to the app: %s', (url, leads) => {
  expect(leadsBack(url, home, ways)).toBe(leads)
})

it.each([
  ['https://billing.provider.test/session/1?next=/', true],
  ['https://pay.test/portal', true],
  ['https://pay.test/portal/invoices/7', true],
  ['https://pay.test/portals', false],
  ['https://billing.provider.test.elsewhere.test/', false],
  ['https://fernquill.test/?from=https://billing.provider.test/', false],
  ['', false],
])('%s lies below one of two places: %s', (url, expected) => {
  expect(isBelow(url, ['https://billing.provider.test', 'https://pay.test/portal'])).toBe(expected)
})

it.each([
  ['tel:+1%20415-555-1234', true],
  ['mailto:iris@fernquill.test?subject=No.%20*7', true],
  ['tel:*21*4155551234%23', false],
  ['TEL:%2A21%2a4155551234', false],
  ['https://fernquill.test/tel:1', false],
])('%s is for another app: %s', (address, expected) => expect(isForOtherApps(address)).toBe(expected))

it('without further ways only the first page leads back', () => {
  expect(leadsBack(`${home}/membership`, home)).toBe(false)
  expect(leadsBack(`${home}/membership`, home, ['', '/'])).toBe(false)
})

it.each(['', 'fernquill.test', 'https://', 'javascript:alert(1)', 'file:///etc/passwd', 'fernquill.me://l/1'])(
  'shows nothing at "%s"',
  text => {
    expect(webAddress(text)).toBeUndefined()
  },
)

it('marks an address after the query that it has', () => {
  expect(withMobileMark(new URL('https://a.test/b?c=d&fromMobile=0#e'))).toBe(
    'https://a.test/b?c=d&fromMobile=0&fromMobile=1#e',
  )
})
