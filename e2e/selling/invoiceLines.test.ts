import type { Page } from '@playwright/test'
import { drag, expect, push, test, untilSettled } from '../app.ts'
import { openByPush, openOver } from '../buyer.ts'
import { signInAgain } from '../byHand.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const open = (page: Page) => openOver(page, 'QuickPay')
const rows = (page: Page) => page.getByRole('button', { name: /🌱/ })

const start = (page: Page) => openByPush(page, 'QuickPay', {})

interface Line {
  readonly plant: string
  readonly price: string
  readonly buyer: string
}
async function type(page: Page, { plant, price, buyer }: Line, how = 'Save') {
  await page.getByLabel('Plant Name').fill(plant)
  await page.getByLabel('Price', { exact: true }).fill(price)
  await page.getByLabel('Invoice to').fill(buyer)
  // Some press everything twice.
  await button(page, how).dblclick()
}
const hoya = { plant: 'Hoya kerrii', price: '25', buyer: 'Ana' }
const monstera = { plant: 'Monstera', price: '120', buyer: 'Ben' }

test('a seller types the lines of a live sale one after the other, changes one and deletes two', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await start(page)
  for (const price of ['2 or 3', '12.50']) {
    await type(page, { ...hoya, price }, 'Save & add next')
    await expect(page.getByText('an amount in whole dollars')).toBeVisible()
  }
  await type(page, monstera, 'Save & add next')
  await expect(page.getByLabel('Plant Name')).toHaveValue('')
  await expect(page.getByText('This field is required.')).toHaveCount(0)
  await type(page, hoya, 'Save & add next')
  await page.getByLabel('Plant Name').fill('Hoya linearis')
  await page.getByLabel('Price', { exact: true }).fill('50')
  await expect(page.getByText("You'll receive $45.00")).toBeVisible()
  await button(page, 'Ana').click()
  await button(page, 'Save').click()
  await expect(rows(page)).toContainText(['Hoya kerrii', 'Hoya linearis', 'Monstera'])

  await rows(page).filter({ hasText: 'kerrii' }).click()
  await type(page, { ...hoya, buyer: 'Cleo' })
  await expect(rows(page)).toContainText(['linearis', 'Monstera', 'kerrii'])
  await expect(rows(page).last()).toContainText('$25.00 x1')

  const { x, y } = (await rows(page).first().boundingBox())!
  await drag(page, { x: x + 250, y: y + 20 }, { x: -150 })
  await button(page, 'Delete: Hoya linearis').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(rows(page)).toHaveCount(2)
  await rows(page).first().click()
  await button(page, 'Delete').click()
  await page.reload()
  await open(page)
  await expect(rows(page)).toContainText(['kerrii'])
})

test('after a lost session the seller goes on with the lines, and a log-out takes them away', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('rowan')
  await start(page)
  await type(page, hoya, 'Save & add next')
  await page.getByLabel('Plant Name').fill('Monst')
  const loseSessionTo = async (name: string) => {
    await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
    await push(page, 'shown', { body: 'Somebody asks for a Hoya' })
    await signInAgain(page, control, name)
  }
  await loseSessionTo('rowan')
  await expect(page.getByLabel('Plant Name')).toHaveValue('Monst')
  await loseSessionTo('sage')
  await expect(page.getByLabel('Plant Name')).toHaveValue('')
  await expect(page.getByText('Hoya kerrii')).toHaveCount(0)
  await loseSessionTo('rowan')
  await expect(rows(page)).toContainText('kerrii')

  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await button(page, 'Log Out').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click()
  await page.getByRole('tab', { name: 'Discover' }).waitFor()
  await open(page)
  await signInAgain(page, control, 'rowan')
  await expect(page.getByLabel('Plant Name')).toBeVisible()
  await expect(page.getByText('Hoya kerrii')).toHaveCount(0)
})

test('whoever has no payout account is led to the page that makes one, and then on', async ({ page, signedInAs }) => {
  await signedInAs('basil')
  await start(page)
  await type(page, hoya)
  await button(page, 'Shipping').click()
  await button(page, 'Set my payout info').click()
  await untilSettled(page)
  const bank = page.frameLocator('iframe')
  await bank.getByLabel('Routing number').fill('110000000')
  await bank.getByLabel('Account number').fill('000111222333')
  await bank.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(button(page, 'Shipping')).toHaveAttribute('aria-busy', 'false')
  await button(page, 'Shipping').click()
  await expect(page.getByRole('heading', { name: 'Invoice: Ana Shipping' })).toBeVisible()
})
