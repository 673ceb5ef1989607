import { expect, test } from './app.ts'

test('a form can be filled in with the keyboard alone', async ({ page }) => {
  await page.goto('/components/Fields')
  const named = (role: 'button' | 'checkbox' | 'spinbutton' | 'textbox', name: string) =>
    page.getByRole(role, { name, exact: true }).first()
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }

  await named('textbox', 'Name').focus()
  await page.keyboard.type('Monstera adansonii')

  // A long list has a screen of its own; the way back leads to the field.
  await press('Tab', 'Enter')
  await page.getByRole('radio', { name: 'Philodendron' }).press('Enter')
  await expect(named('button', 'Genus, Philodendron')).toBeFocused()

  await press('Tab', 'Tab')
  await page.keyboard.type('17000')
  await expect(page.getByRole('alert')).toContainText(['That is more than a plant can cost.'])
  await press('Backspace')
  await expect(named('textbox', 'Price')).not.toHaveAccessibleDescription(/./)

  // A short one rises from below: Escape closes it and nothing else.
  const sheet = page.getByRole('dialog', { name: 'Currency' })
  await press('Tab', 'Enter')
  await expect(sheet.getByRole('button', { name: 'USD - $' })).toBeFocused()
  await press('Escape')
  await expect(sheet).toHaveCount(0)
  await expect(named('button', 'Price, $')).toBeFocused()
  await press('Enter')
  await expect(sheet.getByRole('button', { name: 'USD - $' })).toBeFocused()
  await press('Tab', 'Enter')
  await expect(named('button', 'Price, €')).toBeFocused()

  await press('Tab', 'ArrowUp', 'ArrowUp')
  await expect(named('spinbutton', 'Stock')).toHaveValue('3')

  const offers = named('checkbox', 'Allow buyers to make offers on my listing')
  await offers.focus()
  await press('Space')
  await expect(offers).not.toBeChecked()
  await expect(named('textbox', 'Name')).toHaveValue('Monstera adansonii')
})

test('a tap on an amount leads into it, not to the currencies beside it', async ({ page }) => {
  await page.goto('/components/Fields')
  const price = page.getByRole('textbox', { name: 'Price' }).first()
  await price.tap({ position: { x: 1, y: 22 } })
  await expect(price).toBeFocused()
})

test("the browser's back button closes a sheet before it leaves the screen", async ({ page }) => {
  await page.goto('/components/Fields')
  const options = page.getByRole('dialog').getByRole('button')
  for (const close of [
    () => page.goBack(),
    // Above the sheet, which takes no tap there while it comes.
    () =>
      expect(async () => {
        await page.touchscreen.tap(200, 100)
        await expect(options).toHaveCount(0, { timeout: 500 })
      }).toPass(),
    () => options.last().tap(),
  ]) {
    await page.getByRole('button', { name: 'Price, $' }).first().tap()
    await expect(options).toHaveText(['USD - $', 'EUR - €', 'Cancel'])
    await close()
    await expect(options).toHaveCount(0)
    await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible()
  }
})
