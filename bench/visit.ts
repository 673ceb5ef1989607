import type { Request } from '@playwright/test'
import { phonePage, serve } from './phonePage.ts'
import { buildTemplate } from './template.ts'

export type App = 'ours' | 'reference'

const tabs: Record<App, string> = {
  ours: 'My Feed, Discover, Live, Sell, Messages, Profile',
  reference: 'Tab One, Tab Two',
}
const patience = 30_000

let template: Promise<string> | undefined

const transferOf = async (request: Request) => ({
  type: request.resourceType(),
  bytes: (await request.sizes()).responseBodySize,
})

/** Opens an app with nothing cached and taps its last tab until the app goes there. */
export async function visit(app: App) {
  const reference = await (template ??= buildTemplate().then(serve))
  const { app: ours, page } = await phonePage()
  const url = { ours, reference }[app]
  const requests: Request[] = []
  page.on('request', request => requests.push(request))
  // Before the scripts are there, a tap would follow the plain link of a tab to another page.
  await page.addInitScript(() => addEventListener('click', event => event.preventDefault()))

  await page.goto(url, { waitUntil: 'commit' })
  const last = page.getByRole('tab').last()
  let usableAfter = 0
  while (!usableAfter) {
    await last.tap({ force: true, timeout: patience })
    const [isChosen, now] = await last.evaluate(tab => [tab.ariaSelected === 'true', performance.now()] as const)
    if (isChosen) usableAfter = now
    else if (now > patience) throw new Error(`The tab bar of ${url} does not react`)
  }

  const transfers = await Promise.all(requests.map(transferOf))
  // The label is the last line of a tab; an icon of a font is text as well.
  const found = (await page.getByRole('tab').allInnerTexts()).map(text => text.split('\n').at(-1)).join(', ')
  if (found !== tabs[app]) throw new Error(`The tabs of ${url} are: ${found}`)
  await page.context().close()
  return { usableAfter, transfers }
}
