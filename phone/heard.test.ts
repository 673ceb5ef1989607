import { expect } from 'vitest'
import { isAndroid, test } from './app.ts'

test('what goes wrong is said to those who do not see it, but not for all fields of a form at once', async ({
  openPhone,
}) => {
  const iris = openPhone()
  const { device, views } = iris.phone
  /** Android says by itself what a live region shows. */
  const heard = () =>
    (isAndroid
      ? [...views.shown()].filter(({ props }) => props.accessibilityLiveRegion === 'polite').map(views.textOf)
      : device.said
    ).join()
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Sign In')
  await iris.sees('You need to add a password.')
  if (!isAndroid) expect(heard()).toBe('')
  await iris.type('Your email address', 'iris')
  await expect.poll(heard).toContain('A valid email address is required')
  await iris.type('Your email address', 'iris@fernquill.test')
  await iris.type('Password', 'leaf')
  await iris.press('Sign In')
  await expect
    .poll(heard)
    .toContain('The email and password you entered did not match our records. Please double-check and try again.')
})
