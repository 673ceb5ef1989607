import { test as base, type BrowserContext, type Page } from '@playwright/test'
import { startServices } from '../services/server.ts'
import { controlOf } from '../services/controlOf.ts'
import { keepSession } from './keepSession.ts'

export { expect } from '@playwright/test'

export type Control = ReturnType<typeof controlOf>
export type SignIn = (username: string) => Promise<void>

/** What reaches a phone from outside: a push that was pressed, or one that comes while the app is in use. */
export const push = (page: Page, kind: 'click' | 'shown', notification: object = {}) =>
  page.evaluate(detail => void window.dispatchEvent(new CustomEvent('fernquill:push', { detail })), {
    kind,
    notification,
  })

/** A link that is followed while the app is open. */
export const openLink = (page: Page, link: string) =>
  page.evaluate(detail => void window.dispatchEvent(new CustomEvent('fernquill:link', { detail })), link)

/**
 * Until the screen around a page takes taps: the page in its frame can't tell, and nobody else is that fast. The page is
 * really clicked, so where it has nothing to press.
 */
export const untilSettled = (page: Page) =>
  page
    .locator('iframe')
    .last()
    .click({ trial: true, position: { x: 1, y: 1 } })

/** Puts the app into the background, or brings it back. */
export const hide = (page: Page, isHidden: boolean) =>
  page.evaluate(hidden => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

/** Whoever comes back to the app sees how things are now. */
export async function comeBack(page: Page) {
  await hide(page, true)
  await hide(page, false)
}

/** Draws a finger over the screen; Playwright itself can only tap. */
export async function drag(page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }) {
  const cdp = await page.context().newCDPSession(page)
  const start = Date.now() / 1000
  // By its own account it takes half a second: however fast the machine is, no list is flung off.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part: number) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      timestamp: start + part / 2,
      touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + part * (by.x ?? 0), y: from.y + part * (by.y ?? 0) }],
    })
  await touch('touchStart', 0)
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) await touch('touchMove', part)
  await touch('touchEnd', 1)
  await cdp.detach()
}

/** Takes all faults back and presses "Try again", unless the app's own next try is faster. */
export async function tryAgain(page: Page, control: Control) {
  const again = page.getByRole('button', { name: 'Try again' }).and(page.locator(':not([inert] *)')).first()
  await again.waitFor()
  await control.mend()
  await again.tap({ timeout: 3000 }).catch(() => {})
}

interface Fixtures {
  control: Control
  /** Signs a seeded person in before the app is opened. */
  signedInAs: SignIn
  /** Opens the app of a second person, in a browser of their own. */
  beside: (username: string) => Promise<Page>
}

/** The built app against services of its own; each test finds fresh data and fails on an uncaught exception. */
export const test = base.extend<Fixtures, { origin: string }>({
  origin: [
    // oxlint-disable-next-line no-empty-pattern -- Playwright reads the pattern
    async ({}, use) => {
      const services = await startServices({ port: 0, host: '127.0.0.1', webRoot: process.env.WEB_ROOT ?? 'dist' })
      await use(services.url)
      await services.close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ origin }, use) => use(origin),
  control: [
    async ({ origin }, use) => {
      const control = controlOf(origin)
      await control.reset()
      await use(control)
    },
    { auto: true },
  ],
  signedInAs: ({ page, origin }, use) => use(username => keepSession(page, origin, username)),
  beside: async ({ browser, origin }, use) => {
    const uncaught: Error[] = []
    const contexts: BrowserContext[] = []
    await use(async username => {
      const context = await browser.newContext()
      contexts.push(context)
      const page = await context.newPage()
      page.on('pageerror', error => uncaught.push(error))
      await keepSession(page, origin, username)
      return page
    })
    for (const context of contexts) await context.close()
    if (uncaught[0]) throw uncaught[0]
  },
  page: async ({ page }, use) => {
    const uncaught: Error[] = []
    page.on('pageerror', error => uncaught.push(error))
    await use(page)
    if (uncaught[0]) throw uncaught[0]
  },
})
