/*
 * Takes a buyer through typing an address by hand when the map service fails, and on to the
 * payment. Along the way it checks that the search text is carried over, that a wrong country is
 * refused, and that a profile that cannot be saved does not stop the purchase. The rates are held
 * back for a while so that the form can be looked at while they are awaited.
 */
import { expect, test } from '../app.ts'
import { button, startToBuy } from '../buyer.ts'

test('an address that the map does not know is typed, and stays as it is while its rates are looked for', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  await startToBuy(page, control)
  // Up to nine requests to the map fail, so no suggestion can turn up while the address is typed.
  await control.fail({ path: '/services/maps/*', status: 500, times: 9 })
  await button(page, 'Continue').click()
  await expect(page.getByText('Please choose your address from the suggestions.')).toBeVisible()
  await page.getByRole('combobox', { name: 'Delivery address' }).fill('Nowhere Lane 9')
  await page.getByRole('option', { name: 'Not listed? Enter the address yourself' }).tap()
  const street = page.getByLabel('Your Street Address')
  await expect(street).toHaveValue('Nowhere Lane 9')
  await expect(page.getByRole('textbox', { name: 'Country' })).toHaveValue('US')
  // By then a form speaks of what is wrong.
  await page.waitForTimeout(1000)
  await expect(page.getByText('This field is required.')).toHaveCount(0)
  await page.getByLabel('City').fill('Austin')
  await page.getByLabel('Postcode').fill('78701')
  await page.getByRole('textbox', { name: 'State' }).fill('TX')
  // "UX" is no country and must be refused; "U.S.A." further down is understood, although it is
  // not the code "US".
  await page.getByRole('textbox', { name: 'Country' }).fill('UX')
  await page.getByLabel('Phone number').fill('+12025550143')
  await button(page, 'Continue').click()
  await expect(page.getByText('Please enter the name of a country')).toBeVisible()
  await page.getByRole('textbox', { name: 'Country' }).fill('U.S.A.')

  // Who cannot save it hears of it, and goes on buying.
  await page.getByRole('switch', { name: 'Save my delivery address' }).click()
  await control.fail({ path: '*update_profile*', status: 500 })
  // Without this the rates could arrive before the form has been looked at.
  await control.fail({ path: '*shipping-rates', held: true })
  await button(page, 'Continue').click()
  await expect(page.getByRole('alertdialog', { name: 'Delivery address' })).toContainText('saved in your profile')
  await button(page, 'Close').last().click()
  // The street field now lies inside an inert element, so nobody can change the address whose
  // rates are under way.
  await expect(page.locator('[inert]').filter({ has: street })).toHaveCount(1)
  await control.release()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await expect(page.getByText('Nowhere Lane 9,...')).toBeVisible()
})
