import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const field = (page: Page, name: string) => page.getByRole('combobox', { name })
const places = (page: Page, name: string) => page.getByRole('listbox', { name }).getByRole('option')
const place = (page: Page, text: string) => places(page, 'Your address').filter({ hasText: text })
/** What the form holds. */
const record = async (page: Page, name: string) =>
  JSON.parse((await page.getByRole('status', { name: `${name} in the form` }).textContent()) ?? '')

test.use({ geolocation: { latitude: 45.5, longitude: -122.6 }, permissions: ['geolocation'] })
test.beforeEach(({ page }) => page.goto('/components/Address'))

test('an address is typed, chosen with the arrow keys, and its parts reach the form', async ({ page, control }) => {
  await field(page, 'Delivery address').fill('')
  // However slow the machine is, no time passes between the keys.
  await page.clock.pauseAt(Date.now() + 60_000)
  await field(page, 'Delivery address').pressSequentially('street')
  await page.clock.resume()
  await expect(places(page, 'Delivery address')).toHaveCount(3)
  for (const key of ['ArrowUp', 'ArrowDown', 'ArrowDown', 'Enter']) await page.keyboard.press(key)

  await expect
    .poll(() => record(page, 'Delivery address'))
    .toEqual({
      origin: { _sdkType: 'LatLng', lat: 25.7998, lng: -80.1936 },
      address: '77 Northeast 24th Street, Miami, FL 33137, United States',
      city: 'Miami',
      country: 'US',
      state: 'FL',
      street1: '77 Northeast 24th Street',
      zip: '33137',
      street2: 'Flat 3',
    })
  await expect(places(page, 'Delivery address')).toHaveCount(0)
  const asked = await control.requests('/services/maps/*/autocomplete/json')
  expect(asked.map(({ query }) => (query as { input: string }).input)).toEqual(['street'])
})

test('where one is comes first; coming back to the field starts over', async ({ page }) => {
  await place(page, '1830 Southeast Hawthorne Boulevard').click()
  await expect.poll(() => record(page, 'Your address')).toMatchObject({ city: 'Portland', zip: '97214' })
  const { address } = await record(page, 'Your address')
  await field(page, 'Your address').focus()
  await expect(field(page, 'Your address')).toHaveValue('')
  await field(page, 'Your address').fill('aus')
  expect(await record(page, 'Your address')).toEqual({ address: 'aus' })
  await expect(places(page, 'Your address')).not.toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(places(page, 'Your address')).toHaveCount(0)
  await page.keyboard.press('Tab')
  await expect(field(page, 'Your address')).toHaveValue(address)
  expect(await record(page, 'Your address')).toMatchObject({ city: 'Portland', zip: '97214' })
})

test('nothing ships anywhere else than the field shows', async ({ page, control }) => {
  const ship = page.getByRole('button', { name: 'Ship to delivery address' })
  const shippedTo = page.getByRole('status', { name: 'Delivery address shipped to' })
  await ship.click()
  await expect(shippedTo).toHaveText('12 Columbia Road')

  // The details of a pick take their time, then fail.
  await control.fail({ path: '/services/maps/*/details/json', delayMs: 1500, status: 500 })
  await field(page, 'Delivery address').fill('street')
  await places(page, 'Delivery address').filter({ hasText: 'Miami' }).tap()
  await page.getByRole('textbox', { name: 'Second line' }).last().fill('Flat 9')
  await ship.click()
  await expect(page.getByText('An error has occured')).toBeVisible()
  await expect(field(page, 'Delivery address')).toHaveValue(/Miami/)
  expect(await record(page, 'Delivery address')).toEqual({
    address: expect.stringContaining('Miami'),
    street2: 'Flat 9',
  })
  await expect(shippedTo).toHaveText('12 Columbia Road')

  await places(page, 'Delivery address').filter({ hasText: 'Miami' }).tap()
  await expect.poll(() => record(page, 'Delivery address')).toHaveProperty('zip')
  await ship.click()
  await expect(shippedTo).toHaveText('77 Northeast 24th Street')

  // Text alone is no address.
  await field(page, 'Your address').fill('77 Northeast')
  await page.getByRole('button', { name: 'Ship to your address' }).click()
  await expect(page.getByText('Choose one of the addresses.')).toBeVisible()
})

test('without its postal code an address still reaches the form; a search or pick that fails is told of', async ({
  page,
  control,
}) => {
  await control.fail({ path: '/services/maps/*/geocode/json', match: '30.2713', drop: 'before', times: 9 })
  await field(page, 'Your address').fill('austin')
  await place(page, 'Austin').click()
  await expect.poll(() => record(page, 'Your address')).toMatchObject({ city: 'Austin' })
  expect(await record(page, 'Your address')).not.toHaveProperty('zip')

  await control.fail({ path: '/services/maps/*/autocomplete/json', status: 500 })
  await field(page, 'Your address').fill('mia')
  await expect(page.getByText('An error has occured')).toBeVisible()

  await control.fail({ path: '/services/maps/*/details/json', status: 500 })
  await field(page, 'Your address').fill('miami')
  await place(page, 'Miami').click()
  await expect(page.getByText('An error has occured')).toBeVisible()
  await place(page, 'Miami').click()
  await expect.poll(() => record(page, 'Your address')).toMatchObject({ city: 'Miami' })
  await expect(page.getByText('An error has occured')).toHaveCount(0)
})

test('a slow answer never replaces a newer one, nor a slow pick', async ({ page, control }) => {
  await control.fail({ path: '/services/maps/*/autocomplete/json', match: '"lon"', held: true })
  const late = page.waitForResponse(/input=lon/)
  await field(page, 'Your address').fill('lon')
  await page.waitForRequest(/input=lon/)
  await field(page, 'Your address').fill('austin')
  await expect(places(page, 'Your address')).toHaveText(/Austin/)
  await control.release()
  await (await late).finished()
  await expect(places(page, 'Your address')).toHaveText(/Austin/)

  // Its postal code takes its time; meanwhile somebody chooses anew.
  await control.fail({ path: '/services/maps/*/geocode/json', match: '30.2713', held: true })
  const zip = page.waitForResponse(/30\.2713/)
  await places(page, 'Your address').click()
  await field(page, 'Your address').fill('miami')
  await place(page, 'Miami').click()
  await expect.poll(() => record(page, 'Your address')).toMatchObject({ city: 'Miami' })
  await control.release()
  await (await zip).finished()
  expect(await record(page, 'Your address')).toMatchObject({ city: 'Miami', zip: '33137' })
})

test('a phone number gets its country from the list, by keyboard alone', async ({ page }) => {
  const number = page.getByRole('textbox', { name: 'Phone number' })
  await number.press('End')
  await page.keyboard.type('7400123456')
  await expect(page.getByText('Please enter a valid US phone number')).toBeVisible()
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Enter')
  await page.getByRole('searchbox').fill('kingdom')
  await page.getByRole('radio', { name: /United Kingdom/ }).press('Enter')
  await expect(number).toHaveValue('+44 7400 123456')
  await expect(page.getByText('GB +44 7400 123456')).toBeVisible()
  await expect(page.getByText('Please enter a valid US phone number')).toHaveCount(0)
})
