/*
 * Checks where the keyboard focus is after a form is refused, an address is picked or a message is
 * sent. Most steps type through `page.keyboard`, which writes to whatever has the focus, so a
 * focus in the wrong place also spoils the steps that follow.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { button, openByPush, openPlant } from './buyer.ts'
import { chatField, openChat } from './order.ts'
import { field, openEditor, press } from './seller.ts'

const focused = (page: Page) => page.locator(':focus')

test('whoever sends a form that is refused goes on at its first mistake, and Enter stays in its field', async ({
  page,
}) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Messages' }).click()
  await button(page, 'Sign in').click()
  const [email, password] = [page.getByLabel('Your email address'), page.getByLabel('Password', { exact: true })]
  // Nothing is filled in, so both fields are wrong and the first of them must get the focus.
  await press(page, 'Sign In')
  await expect(email).toBeFocused()
  await page.keyboard.type('iris@fernquill.test')
  // The password is still missing, yet Enter here must not lead on to it.
  await page.keyboard.press('Enter')
  await expect(email).toBeFocused()
  await password.press('Enter')
  await expect(page.getByRole('alert')).toHaveText('You need to add a password.')
  await expect(password).toBeFocused()
})

test('a refusal that comes late leaves whoever types where they are', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openByPush(page, 'UpdateCurrentUserPassword')
  const [next, current] = [page.getByLabel('New password'), page.getByLabel('Current password')]
  await next.fill('sprout-8')
  await current.fill('root-and-leaf')
  // The answer is held back until `release`, which leaves time to go to the other field first.
  await control.fail({ path: '*/current_user/change_password', held: true })
  await press(page, 'Save')
  await next.click()
  await control.release()
  // Waiting for the description makes sure that the refusal has arrived before the next key is
  // pressed. Had it taken the focus along, the 8 would land in the current password.
  await expect(current).toHaveAccessibleDescription('This is not your current password.')
  await page.keyboard.type('8')
  await expect(next).toHaveValue('sprout-88')
})

test('a mistake may be in something that one presses', async ({ page, signedInAs }) => {
  await signedInAs('rowan')
  await openEditor(page)
  await press(page, 'PUBLISH')
  // The first mistake is the missing photo, which has a button and no text field.
  await expect(focused(page)).toHaveAccessibleName('Add a photo')
})

test('an address that is picked leads to its parts', async ({ page, control, signedInAs }) => {
  await signedInAs('noah')
  await openPlant(page, control, 'single')
  await button(page, /^Buy/).click()
  await press(page, 'Continue')
  await expect(page.getByRole('combobox', { name: 'Delivery address' })).toBeFocused()
  await page.keyboard.type('street')
  // The arrow key needs options to move to, so the suggestions have to be there first.
  await expect(page.getByRole('option')).not.toHaveCount(0)
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expect(field(page, 'Your Street Address')).toBeFocused()
})

test('a message that is sent leaves one in the field for the next', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openChat(page, control, 'order-photo')
  for (const send of [() => page.keyboard.press('Enter'), () => button(page, 'Send message').click()]) {
    await chatField(page).fill('Is it on its way?')
    // Tab takes the focus out of the field in both rounds. Without it, the focus could simply have
    // stayed there, and the last check would prove nothing. In the first round Enter then presses
    // what Tab has reached.
    await page.keyboard.press('Tab')
    await send()
    await expect(chatField(page)).toHaveValue('')
    await expect(chatField(page)).toBeFocused()
  }
})
