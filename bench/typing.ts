import type { Page } from '@playwright/test'
import { createControl } from '../services/testing.ts'
import type { Figure } from './figure.ts'
import { phonePage, slowDown } from './phonePage.ts'

const text = 'monstera'

async function openSearch() {
  const { app, page } = await phonePage()
  await page.goto(app)
  await page.getByRole('link', { name: 'Search for Genus, Species or Sellers' }).first().tap()
  await page.getByRole('searchbox').focus()
  await page.evaluate(watchKeys)
  await slowDown(page)
  return { page, control: createControl(app) }
}
let opened: ReturnType<typeof openSearch> | undefined

declare global {
  /** Milliseconds from each key until its letter was painted. */
  var painted: number[]
}

/** Runs in the page. */
function watchKeys() {
  globalThis.painted = []
  const field = document.activeElement as HTMLInputElement
  const watch = ({ key }: KeyboardEvent) => {
    // The field is emptied by a key, too.
    if (key.length > 1) return
    const begun = performance.now()
    const before = field.value
    const look = () => {
      // The frame is painted before the next task.
      if (field.value === before) requestAnimationFrame(look)
      else setTimeout(() => painted.push(performance.now() - begun))
    }
    requestAnimationFrame(look)
  }
  field.addEventListener('keydown', watch)
}

async function type(page: Page) {
  await page.getByRole('searchbox').fill('')
  await page.evaluate(() => void (painted.length = 0))
  await page.keyboard.type(text, { delay: 100 })
  await page.waitForFunction(keys => painted.length === keys, text.length)
  const taken = await page.evaluate(() => painted)
  return taken.reduce((sum, one) => sum + one, 0) / taken.length
}

const typing = (delayMs: number) => async () => {
  const { page, control } = await (opened ??= openSearch())
  await control('POST', 'fail', { path: '/services/search/*', delayMs, times: 1000 })
  const taken = await type(page)
  await control('DELETE', 'fail')
  return taken
}

/** On the page that suggests searches while one types. */
export const typeSearch: Figure = {
  name: 'Search: key to letter, answers after 3 s or at once',
  unit: 'ms',
  limit: 1.5,
  ours: typing(3000),
  reference: typing(0),
}
