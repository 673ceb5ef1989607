import { createControl } from '../services/testing.ts'
import type { Figure } from './figure.ts'
import { phonePage, slowDown } from './phonePage.ts'
import { keyTimer } from './timeKeys.ts'

async function openSearch() {
  const { app, page } = await phonePage()
  await page.goto(app)
  await page.getByRole('link', { name: 'Search for Genus, Species or Sellers' }).first().tap()
  const type = await keyTimer(page.getByRole('searchbox'))
  await slowDown(page)
  return { type, control: createControl(app) }
}
let opened: ReturnType<typeof openSearch> | undefined

const typing = (delayMs: number) => async () => {
  const { type, control } = await (opened ??= openSearch())
  await control('POST', 'fail', { path: '/services/search/*', delayMs, times: 1000 })
  const taken = await type('monstera')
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
