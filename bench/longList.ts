import type { Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { gallery } from './phonePage.ts'
import { untilDrawn } from './untilDrawn.ts'

/** As many as a phone shows at a time. */
const rows = { selector: '[role=radio]', count: 14 }

let opened: Promise<Page> | undefined

/** Opens a list of the gallery, reads something off it, and closes it. */
async function withList<Result>(name: string, closedBy: string, read: (page: Page) => Result | Promise<Result>) {
  const page = await (opened ??= gallery('Lists'))
  const button = page.getByRole('button', { name, exact: true })
  await button.waitFor()
  const drawn = page.evaluate(untilDrawn, rows)
  await button.tap()
  const taken = await drawn
  // The rows beyond the edges are drawn a little later.
  await page.waitForTimeout(300)
  const result = { taken, read: await read(page) }
  await page.getByRole('button', { name: closedBy, exact: true }).last().tap()
  // What lies beneath takes no taps for a moment.
  await page.waitForTimeout(500)
  return result
}

const opening = (name: string, closedBy: string) => async () => (await withList(name, closedBy, () => {})).taken
const elements = (name: string) => async () =>
  (await withList(name, 'Back', page => page.evaluate(() => document.querySelectorAll('*').length))).read

/** From the tap until the screen is full of rows. Ours opens a screen with header and search; the other only its rows. */
export const openList: Figure = {
  name: 'Rows: open 1,000 rows, beside a bare FlatList',
  unit: 'ms',
  limit: 2,
  ours: opening('1,000 rows', 'Back'),
  reference: opening('Bare FlatList', 'Bare FlatList'),
}

export const listElements: Figure = {
  name: 'Rows: elements with 5,000 rows and with 1,000',
  unit: '',
  limit: 1,
  isSteady: true,
  ours: elements('5,000 rows'),
  reference: elements('1,000 rows'),
}
