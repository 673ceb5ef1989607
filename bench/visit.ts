import { chromium, type Request } from '@playwright/test'
import { buildWeb } from '../scripts/build.ts'
import { chromiumMissing, findChromium } from '../scripts/chromium.ts'
import { startServices } from '../services/server.ts'
import { buildTemplate } from './template.ts'

export type App = 'ours' | 'reference'

const tabs: Record<App, string> = {
  ours: 'My Feed, Discover, Live, Sell, Messages, Profile',
  reference: 'Tab One, Tab Two',
}
const patience = 30_000

async function open() {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(chromiumMissing)
  const template = await buildTemplate()
  console.log('Building the app, if it changed …')
  const { ok, output } = await buildWeb()
  if (!ok) throw new Error(output)
  const serve = async (webRoot: string) => (await startServices({ port: 0, webRoot })).url
  // The same server gives out both, so that both are compressed alike.
  return {
    browser: await chromium.launch({ executablePath }),
    ours: await serve('dist'),
    reference: await serve(template),
  }
}
let opened: ReturnType<typeof open> | undefined

const transferOf = async (request: Request) => ({
  type: request.resourceType(),
  bytes: (await request.sizes()).responseBodySize,
})

/** Opens an app with nothing cached and taps its last tab until the app goes there. */
export async function visit(app: App) {
  const { browser, [app]: url } = await (opened ??= open())
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    extraHTTPHeaders: { 'Accept-Encoding': 'gzip' },
  })
  const page = await context.newPage()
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
  await context.close()
  return { usableAfter, transfers }
}
