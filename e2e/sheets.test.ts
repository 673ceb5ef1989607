/*
 * Tries out sheets that lie on a screen and on each other, on a gallery page loaded anew for each
 * test. Buttons on the page open the sheets, and the tests check which dialogs remain, where the
 * focus is and where a sheet's top edge comes to rest. Positions are viewport pixels, so they
 * depend on the screen size the tests run with.
 */
import type { Page } from '@playwright/test'
import { drag, expect, test } from './app.ts'
import { press } from './seller.ts'

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })

test.beforeEach(({ page }) => page.goto('/components/ScreenSheets'))

test('of the sheets of a screen the back button closes the topmost, also after a page above them', async ({ page }) => {
  await press(page, 'Small')
  await press(page, 'List instead')
  // List has taken the place of Small, so the stack is List alone. Small and then a page are put
  // on top of it, and two steps back lead to Small and then to List.
  await expect(sheet(page, 'Small')).toHaveCount(0)
  await press(page, 'Small')
  await press(page, 'A page')
  await expect(page.getByRole('heading', { name: 'A page above' })).toBeVisible()
  await page.goBack()
  await expect(sheet(page, 'Small')).toBeVisible()
  await page.goBack()
  await expect(sheet(page, 'List')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible()
})

test('the keyboard stays in the topmost sheet, and goes on where it was', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'List' })
  await opener.focus()
  await page.keyboard.press('Enter')
  await expect(sheet(page, 'List')).toBeFocused()
  const next = sheet(page, 'List').getByRole('button', { name: 'Small' })
  await next.focus()
  await page.keyboard.press('Enter')
  await expect(sheet(page, 'Small')).toBeFocused()
  await page.keyboard.press('Shift+Tab')
  // What lies under the topmost sheet is inert. Tabbing backwards from the sheet itself would
  // otherwise land on something below it.
  await expect(page.locator('[inert] :focus')).toHaveCount(0)
  await page.keyboard.press('Escape')
  // Closing gives the focus back to the button that opened the sheet, one level at a time; hence
  // each opener is focused before Enter is pressed.
  await expect(next).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(opener).toBeFocused()
})

test('a sheet is pulled up and away, by finger and mouse, and its list scrolls', async ({ page }) => {
  await press(page, 'List')
  // Rounded because a box can have fractions of a pixel, and polled by the callers because the
  // sheet needs time to settle.
  const top = async () => Math.round((await sheet(page, 'List').boundingBox())!.y)
  await expect.poll(top).toBe(509)
  await page.getByText('Row 30').scrollIntoViewIfNeeded()
  // All of it can be read without pulling.
  expect((await page.getByText('Row 30').boundingBox())!.y).toBeLessThan(809)

  // Grabs the sheet 12 pixels below its edge at 509. Pulled up by 300 the edge would be at 209,
  // and from there it settles at 193.
  await drag(page, { x: 195, y: 521 }, { y: -300 })
  await expect.poll(top).toBe(193)
  await drag(page, { x: 195, y: 600 }, { y: 300 })
  // Again 12 pixels below the edge, now 193 + 12 = 205, which meets the edge only if the drag
  // inside the list left the sheet up. The mouse goes down by 520 - 205 = 315, which brings the
  // edge to 508, next to its resting place at 509.
  await page.mouse.move(195, 205)
  await page.mouse.down()
  await page.mouse.move(195, 300, { steps: 3 })
  await page.mouse.move(195, 520, { steps: 3 })
  await page.mouse.up()
  await expect.poll(top).toBe(509)
  await drag(page, { x: 195, y: 521 }, { y: 250 })
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a sheet beside leaves the screen usable, and one that nobody asked for waits for its turn', async ({ page }) => {
  await press(page, 'Beside')
  const line = page.getByRole('textbox', { name: 'A line' })
  await line.fill('In the middle of')
  await press(page, 'Invite')
  // Right after the press the check for no dialog would pass in any case, so a full second is
  // given for a wrong one to appear.
  await page.waitForTimeout(1000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await line.fill('')
  await expect(sheet(page, 'Invitation')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByText('The rest stays usable.')).toBeVisible()
})
