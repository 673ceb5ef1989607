import type { Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { gallery } from './phonePage.ts'
import { untilDrawn } from './untilDrawn.ts'

/** As many as a phone shows at a time. */
const cards = { selector: '[role=button][aria-label^=Hoya]', count: 4 }

let opened: Promise<Page> | undefined

const opening = (name: string) => async () => {
  const page = await (opened ??= gallery('Results'))
  const button = page.getByRole('button', { name, exact: true })
  await button.waitFor()
  const drawn = page.evaluate(untilDrawn, cards)
  await button.tap()
  const taken = await drawn
  // The cards beyond the edges are drawn a little later.
  await page.waitForTimeout(500)
  await button.tap()
  await page.waitForTimeout(300)
  return taken
}

/** From the tap until the screen is full of cards, which are the same in both. */
export const openResults: Figure = {
  name: 'Results: open 1,000 cards, beside a bare FlatList',
  unit: 'ms',
  limit: 2,
  ours: opening('Our list'),
  reference: opening('Bare FlatList'),
}
