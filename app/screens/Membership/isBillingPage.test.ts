import { expect, test } from 'vitest'
import { isBillingPage } from './isBillingPage.ts'

const pages = ['https://billing.provider.test', 'https://pay.test/portal']

test.each([
  ['https://billing.provider.test/session/1?next=/', true],
  ['https://pay.test/portal', true],
  ['https://pay.test/portal/invoices/7', true],
  ['https://pay.test/portals', false],
  ['https://billing.provider.test.elsewhere.test/', false],
  ['https://fernquill.test/?from=https://billing.provider.test/', false],
  ['', false],
])('%s', (url, expected) => expect(isBillingPage(url, pages)).toBe(expected))
