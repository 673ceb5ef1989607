import type { Page } from '@playwright/test'
import { createClient } from '../services/testing.ts'

/** Puts a session where the app keeps it, as if the person had signed in at an earlier start. */
export async function keepSession(page: Page, url: string, username: string) {
  const { signIn, kept } = createClient(url)
  await signIn(username)
  // Any page of the same origin will do.
  await page.goto(`${url}/services/control/clock`)
  await page.evaluate(([key, value]) => localStorage.setItem(key, value), kept())
}
