/*
 * Compares the list of measured events that the page keeps with the exact one expected, in order,
 * as a person opens the feed, a tab and a notification.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const events = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as { fernquillEvents: unknown[] }).fernquillEvents)
/**
 * A screen counts as two events: 'FAQ' gives a screen_view with that name and a plain Page_FAQ.
 */
const viewOf = (name: string) => [
  ['usage', 'screen_view', { screen_name: name, screen_class: name }],
  ['usage', `Page_${name}`],
]

test('the person, pressed notifications and each new screen are measured', async ({ page, signedInAs, control }) => {
  const { iris } = (await control.names()).users
  await signedInAs('iris')
  await page.goto('/')
  // The feed makes the notifications of the person's genera, and tells of these.
  const begun = [['user', iris], ...['monstera', 'anthurium'].map(name => ['usage', `add_to_favorite_genuses_${name}`])]
  await expect.poll(() => events(page)).toEqual(begun)

  // Pressed twice on purpose: the screen is already open the second time, so just one view is
  // expected below.
  await page.getByRole('tab', { name: 'Messages' }).click()
  await page.getByRole('tab', { name: 'Messages' }).click()
  const notification = { id: 'n1', title: 'Iris, your feed is fresh', data: { screen: 'FAQ' } }
  // The detail is handed over as an argument because the function runs in the browser, where the
  // test's variables do not exist.
  await page.evaluate(detail => void window.dispatchEvent(new CustomEvent('fernquill:notification', { detail })), {
    type: 'press',
    notification,
  })
  await expect(page.getByRole('heading', { name: 'Help Center' })).toBeVisible()
  expect(await events(page)).toEqual([
    ...begun,
    ...viewOf('MyMessages'),
    ['usage', 'fql_notification_open', { fcm_message_id: 'n1' }],
    ...viewOf('FAQ'),
  ])
})
