import { home } from '../../services/shopper.ts'
import { expect, push, test } from '../app.ts'
import { button } from '../buyer.ts'
import { enterCard, signInThere } from '../byHand.ts'
import { askForShow, buy, chooseRate, congratulation, openAsBuyer, openStore } from './show.ts'

const rates = '/api/shipping-rates-from-user'
const away = { ...home, street1: '2 Side Street', address: '2 Side Street, Brooklyn' }

test('somebody with neither address, rate nor card gets all three in the room, whatever fails, and buys', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('noah')
  await askForShow(page, control, 'show-on-air')
  const form = page.getByRole('dialog', { name: 'Set your shipping address' })
  await page.getByRole('combobox', { name: 'Delivery address' }).fill('street')
  await page.getByRole('option', { name: /Miami/ }).click()
  // What is still missing lies further down.
  await button(page, 'Continue').click()
  await expect(form.getByRole('alert')).toBeInViewport({ ratio: 1 })
  await page.getByLabel('Phone number').fill('+1 (202) 555-0143')
  // What was typed is still there when the sheet opens again.
  await button(page, 'Close').click()
  await expect(form).toBeHidden()
  await (await openStore(page)).getByRole('button', { name: /^Buy now: Hoyas/ }).click()
  await button(page, /^Shipping information is required/).click()

  // No rate is asked for before the address is saved.
  await control.fail({ path: '*current_user/update_profile', status: 503 })
  await button(page, 'Continue').click()
  await expect(form.getByRole('alert')).toBeVisible()
  expect(await control.requests(rates)).toEqual([])
  await control.fail({ path: rates, status: 500, times: 2 })
  await button(page, 'Continue').click()
  await expect(page.getByRole('alert')).toContainText('An error occurred while retrieving the shipping rates')

  // Rates that fail late take nobody out of another address that they have begun to type.
  await control.fail({ path: rates, status: 500, held: true })
  await button(page, 'Try again').click()
  await button(page, /^Delivery address: /).click()
  await page.getByLabel(/^Second Address line/).fill('Floor 2')
  await control.release()
  await page.waitForTimeout(2000)
  await expect(form).toBeVisible()
  await button(page, 'Continue').click()
  await chooseRate(page, 'UPS® Ground')

  await button(page, /^Payment method is required/).click()
  await button(page, 'Add a payment method +').click()
  await enterCard(page)
  await expect(button(page, /^Payment method valid/)).toBeVisible()
  await button(page, 'Continue').click()
  await expect(page.getByRole('dialog', { name: 'Your billing information' })).toBeHidden()
  await buy(page, 'Hoyas Krohniana')
  await expect(congratulation(page, 'Hoyas Krohniana')).toBeVisible()
  const [order] = (await control.boughtBy('noah')).slice(-1)
  expect(order).toMatchObject({ state: 'purchased', charges: [4200] })
})

test('what is bought goes to the address that another device has saved meanwhile, at its own rate', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await openAsBuyer(page, control, 'show-on-air', 'iris')
  await control.put('user', { protectedData: { address: away } }, 'iris')
  await buy(page, 'Hoyas Krohniana')
  await expect(page.getByRole('alert')).toContainText('Shipping information is required')
  await button(page, 'Your billing information').click()
  await button(page, /^Shipping information is required/).click()
  await expect(button(page, /^Delivery address: 2 Side Street/)).toBeVisible()
  await chooseRate(page)
  await buy(page, 'Hoyas Krohniana')
  await expect(congratulation(page, 'Hoyas Krohniana')).toBeVisible()
  const { listings } = await control.names()
  const [order] = (await control.data('orders')).filter(({ listingId }) => listingId === listings['live-small'])
  expect(order?.protectedData.shippingAddressTo).toMatchObject({ street1: '2 Side Street' })
})

test('whoever loses their session in the room buys at the rate they had chosen, once they have signed in again', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await openAsBuyer(page, control, 'show-on-air', 'iris')
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await push(page, 'shown', { body: 'Somebody asks for a Hoya' })
  await page.getByText('Sign in to watch live shows').waitFor()
  await control.mend()
  await signInThere(page, 'iris')
  await buy(page, 'Hoyas Krohniana', '$32.50')
  await expect(congratulation(page, 'Hoyas Krohniana')).toBeVisible()
})
