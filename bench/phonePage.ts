import { chromium, type Page } from '@playwright/test'
import { keepSession } from '../e2e/keepSession.ts'
import { buildWeb } from '../scripts/build.ts'
import { chromiumMissing, findChromium } from '../scripts/chromium.ts'
import { controlOf } from '../services/controlOf.ts'
import { startServices } from '../services/server.ts'

/** The same server gives out whatever is measured, so that all is compressed alike. */
export const serve = async (webRoot: string) => (await startServices({ port: 0, webRoot })).url

async function start() {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(chromiumMissing)
  console.log('Building the app, if it changed …')
  const { ok, output } = await buildWeb()
  if (!ok) throw new Error(output)
  const args = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']
  return { browser: await chromium.launch({ executablePath, args }), app: await serve('dist') }
}
let started: ReturnType<typeof start> | undefined

/** The address of the built app, and a page of a phone's size with nothing cached. */
export async function phonePage() {
  const { browser, app } = await (started ??= start())
  const context = await browser.newContext({
    baseURL: app,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    extraHTTPHeaders: { 'Accept-Encoding': 'gzip' },
  })
  return { app, page: await context.newPage() }
}

/** The same for somebody who is signed in. */
export async function signedIn(username: string) {
  const { app, page } = await phonePage()
  await keepSession(page, app, username)
  return { page, control: controlOf(app) }
}

/** Gives a page a phone's processor: without it, everything is done within a frame or two. */
export const slowDown = async (page: Page) =>
  (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 })

export async function gallery(section: string) {
  const { app, page } = await phonePage()
  await page.goto(`${app}/components/${section}`)
  await slowDown(page)
  return page
}
