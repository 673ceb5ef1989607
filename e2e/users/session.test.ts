/*
 * Checks what keeps a person signed in and what ends the session. The opening tab tells the two
 * apart: "My Feed" for somebody signed in, "Discover" for a visitor. Failures are set on the read
 * of the current user: a server error or a dropped connection must leave the session alone, while
 * a refusal ends it for good.
 */
import type { Page } from '@playwright/test'
import { expect, push, test } from '../app.ts'

const currentUser = '/services/marketplace/v1/api/current_user/show'
const messages = (page: Page) => page.getByRole('tab', { name: 'Messages' })

test('the session outlives a reload', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Sell' }).click()
  await expect(page.getByRole('button', { name: 'Sign in' })).toHaveCount(0)
  await page.reload()
  await expect(page.getByRole('tab', { name: 'My Feed' })).toHaveAttribute('aria-selected', 'true')
  // One read for each of the two loads. It is polled because the tab may show before the second
  // request has gone out.
  await expect.poll(async () => (await control.requests(currentUser)).length).toBe(2)
})

test('a load that gets no answer, or a broken one, keeps the person signed in', async ({
  page,
  signedInAs,
  control,
}) => {
  // Three loads meet three outcomes in this order: an error status, no answer at all, then a good
  // one.
  await control.fail({ path: currentUser, status: 500 })
  // The browser asks a second time by itself.
  await control.fail({ path: currentUser, drop: 'before', times: 2 })
  await signedInAs('iris')
  for (const start of ['broken', 'none', 'good']) {
    // The count taken here and the comparison at the end of the round prove that this load really
    // asked; otherwise the tab alone could pass without any failure having been met.
    const before = (await control.requests(currentUser)).length
    await page.goto('/')
    await expect(page.getByRole('tab', { name: 'My Feed' }), start).toHaveAttribute('aria-selected', 'true')
    await expect.poll(async () => (await control.requests(currentUser)).length).toBeGreaterThan(before)
  }
})

test('a lost session signs the person out, and the next start does not bring it back', async ({
  page,
  signedInAs,
  control,
}) => {
  // The number on the Messages tab is private to the person, so its disappearance shows that their
  // data is gone from the screen.
  await control.put('user', { privateData: { messagesBadge: 7 } }, 'iris')
  await signedInAs('iris')
  await page.goto('/')
  await expect(messages(page)).toContainText('7')

  // Set after the first load, so the refusal meets the read that the push message causes. The
  // message itself must still be shown.
  await control.fail({ path: currentUser, status: 403 })
  await push(page, 'shown', { body: 'Your plant is on its way' })
  await expect(page.getByText('Your plant is on its way')).toBeVisible()
  await expect(messages(page)).not.toContainText('7')

  // The refusal was prepared for one request only, so a session that had been kept would work
  // again now.
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
  await expect(messages(page)).not.toContainText('7')
})

test('a stored session that cannot be read counts as none', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  // Cut off in the middle, so it cannot be parsed as JSON.
  const broken = '{"access_tok'
  await page.evaluate(text => {
    // The session is found by the start of its key. It has to be stored already, which is why
    // signing in comes first.
    const key = Object.keys(localStorage).find(name => name.startsWith('st-'))!
    localStorage.setItem(key, text)
  }, broken)
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
  // The unreadable text must also be gone from the storage, not merely ignored.
  expect(await page.evaluate(() => Object.values(localStorage))).not.toContain(broken)
})
