import type { Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { gallery } from './phonePage.ts'

/** As many rows as a phone shows at a time. */
const screenful = 14

let opened: Promise<Page> | undefined

/** Runs in the page: milliseconds from the next tap until a screen is full of rows. */
const untilDrawn = (screenful: number) =>
  new Promise<number>(resolve => {
    const begin = () => {
      const begun = performance.now()
      const look = () => {
        if (document.querySelectorAll('[role=radio]').length < screenful) requestAnimationFrame(look)
        else resolve(performance.now() - begun)
      }
      look()
    }
    addEventListener('click', begin, { capture: true, once: true })
  })

/** Opens a list of the gallery, reads something off it, and closes it. */
async function withList<Result>(name: string, closedBy: string, read: (page: Page) => Result | Promise<Result>) {
  const page = await (opened ??= gallery('Lists'))
  const button = page.getByRole('button', { name, exact: true })
  await button.waitFor()
  const drawn = page.evaluate(untilDrawn, screenful)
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
  ours: elements('5,000 rows'),
  reference: elements('1,000 rows'),
}
