import { test as base, type Page } from '@playwright/test'
import { settings } from '../app/settings.ts'
import { startServices } from '../services/server.ts'

export { expect } from '@playwright/test'

/** The local services' control for tests. */
function controlOf(url: string) {
  const call = async (method: string, path: string, body?: object) => {
    const response = await fetch(`${url}/services/control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`control/${path}: ${response.status} ${await response.text()}`)
    return response.json()
  }
  return {
    reset: (seed: 'full' | 'people' = 'full') => call('POST', 'reset', { seed }),
    names: () => call('GET', 'names'),
    put: (kind: string, values: object, id?: string) => call('POST', 'put', { kind, id, values }),
    data: (kind: string) => call('GET', `data/${kind}`),
    fail: (fault: { method?: string; path: string } & Record<string, unknown>) => call('POST', 'fail', fault),
    heal: () => call('DELETE', 'fail'),
    requests: (path = '') => call('GET', `requests?path=${encodeURIComponent(path)}`),
  }
}
export type Control = ReturnType<typeof controlOf>

/** Puts a session where the app keeps it, as if the person had signed in at an earlier start. */
async function signIn(page: Page, url: string, username: string) {
  const answer = await fetch(`${url}/services/marketplace/v1/auth/token`, {
    method: 'POST',
    body: new URLSearchParams({
      client_id: settings.marketplaceClientId,
      grant_type: 'password',
      username: `${username}@fernquill.test`,
      password: 'leaf-and-root',
      scope: 'user',
    }),
  })
  const token = await answer.text()
  await page.goto(`${url}/services/control/clock`)
  await page.evaluate(([key, value]) => localStorage.setItem(key, value), [
    `st-${settings.marketplaceClientId}-token`,
    token,
  ] as const)
}

interface Fixtures {
  control: Control
  /** Signs a seeded person in before the app is opened. */
  signedInAs: (username: string) => Promise<void>
}

/** The built app against services of its own; each test finds fresh data and fails on an uncaught exception. */
export const test = base.extend<Fixtures, { origin: string }>({
  origin: [
    // oxlint-disable-next-line no-empty-pattern -- Playwright reads the pattern
    async ({}, use) => {
      const services = await startServices({ port: 0, host: '127.0.0.1', webRoot: 'dist' })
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
  signedInAs: ({ page, origin }, use) => use(username => signIn(page, origin, username)),
  page: async ({ page }, use) => {
    const uncaught: Error[] = []
    page.on('pageerror', error => uncaught.push(error))
    await use(page)
    if (uncaught[0]) throw uncaught[0]
  },
})
