import type { Page } from '@playwright/test'
import { findSortOption, type SortId } from '../../app/domain/listings/filters.ts'
import { type Control, drag, expect, openLink, test } from '../app.ts'

const sheet = (page: Page) => page.getByRole('dialog', { name: 'Filters' })
const box = (page: Page, name: string) => sheet(page).getByRole('checkbox', { name, exact: true })
const press = (page: Page, name: string) => sheet(page).getByRole('button', { name, exact: true }).tap()
const prices = (page: Page) => sheet(page).getByText(/^\d+ \$ - \d+\+? \$$/)
const freeShipping = (page: Page, name: 'Yes' | 'No') =>
  box(page, name).and(sheet(page).getByRole('group', { name: 'Free Shipping' }).getByRole('checkbox'))

async function open(page: Page) {
  await page.getByRole('button', { name: 'Filters' }).tap()
  await expect(sheet(page)).toBeVisible()
}
const searches = async (control: Control) => {
  const asked = await control.requests('/services/marketplace/v1/api/listings/query')
  return asked.map(({ query }) => query)
}

test('a search is narrowed down, and nothing is forgotten until it is cleared', async ({ page, control }) => {
  await page.goto('/marketplace?keywords=monstera')
  await open(page)
  await press(page, 'Clear all')
  await press(page, 'Close')
  await open(page)
  await press(page, 'Sort by, Trending')
  await page.getByRole('button', { name: 'Newest' }).tap()
  await box(page, 'up to $100').tap()
  await box(page, 'Auction').tap()
  await box(page, 'Auction').tap()
  await freeShipping(page, 'Yes').tap()
  await freeShipping(page, 'No').tap()
  await press(page, 'Genus')
  await box(page, 'Monstera').tap()
  await press(page, 'Filter')
  await expect(sheet(page)).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Filters, some are on' })).toBeVisible()
  await expect(page.getByText(/^\d+ results? found$/)).toHaveAttribute('aria-live', 'polite')
  await expect
    .poll(async () => (await searches(control)).at(-1))
    .toMatchObject({
      keywords: 'monstera',
      pub_type: 'sell,auction',
      pub_ownShipping: 'false',
      pub_genus: 'monstera',
      pub_currentAmount: ',10001',
      sort: expect.stringContaining('pub_publishOrRestockTimestamp'),
    })

  await open(page)
  await box(page, 'Auction').tap()
  await press(page, 'Close')
  await expect(sheet(page)).toHaveCount(0)
  await open(page)
  for (const name of ['up to $100', 'Auction', 'Monstera']) await expect(box(page, name)).toBeChecked()

  const before = (await searches(control)).length
  await press(page, 'Clear all')
  await expect(prices(page)).toHaveText('1 $ - 16000+ $')
  await expect(sheet(page).getByRole('checkbox', { checked: true })).toHaveCount(0)
  await expect(sheet(page).getByRole('button', { name: 'Sort by, Trending' })).toBeVisible()
  expect(await searches(control)).toHaveLength(before)
  // Until then the plants on screen are those that were chosen.
  const filters = page.getByRole('button', { name: /^Filters/ })
  await press(page, 'Close')
  await expect(filters).toHaveAccessibleName('Filters, some are on')
  await filters.tap()
  await press(page, 'Filter')
  await expect(filters).toHaveAccessibleName('Filters')
  await expect
    .poll(async () => (await searches(control)).slice(before))
    .toEqual([expect.objectContaining({ pub_type: 'sell,auction' })])
  // Some plants are cheaper or dearer than one can choose.
  for (const field of ['pub_genus', 'pub_currentAmount'])
    expect((await searches(control)).at(-1)).not.toHaveProperty(field)
})

test('a finger sets the prices, and the sheet stays where it is', async ({ page }) => {
  await page.goto('/marketplace?keywords=monstera')
  await open(page)
  const thumb = sheet(page).getByRole('slider', { name: 'Highest price' })
  // Nobody draws a straight line.
  const slide = async (by: number) => {
    const { x, y, width, height } = (await thumb.boundingBox())!
    await drag(page, { x: x + width / 2, y: y + height / 2 }, { x: by, y: -60 })
  }

  const top = await prices(page).boundingBox()
  await slide(-100)
  const price = Number(await thumb.getAttribute('aria-valuenow'))
  expect(price).toBeGreaterThan(1000)
  expect(price).toBeLessThan(4000)
  await expect(prices(page)).toHaveText(`1 $ - ${price} $`)
  // What is left is the whole of the track now.
  await expect(thumb).toHaveAttribute('aria-valuemax', String(price))
  await slide(-180)
  await expect(box(page, 'up to $500')).toBeChecked()
  await expect(thumb).toHaveAttribute('aria-valuemax', '500')
  expect(await prices(page).boundingBox()).toEqual(top)

  await thumb.press('End')
  await expect(prices(page)).toHaveText('1 $ - 500 $')
  await box(page, 'up to $500').tap()
  await expect(prices(page)).toHaveText('1 $ - 16000+ $')
})

test('a search that comes with an order and prices keeps them until others are chosen', async ({ page, control }) => {
  const search = (id: SortId) => `/marketplace?keywords=monstera&sort=${encodeURIComponent(findSortOption(id))}`
  const last = async () => (await searches(control)).at(-1)
  await page.goto(`${search('oldest')}&price=1,5000`)
  await open(page)
  await expect(sheet(page).getByRole('button', { name: 'Sort by, Oldest' })).toBeVisible()
  await expect(box(page, 'up to $50')).toBeChecked()
  await box(page, 'Auction').tap()
  await press(page, 'Filter')
  await expect.poll(last).toMatchObject({ pub_type: 'auction', price: '1,5000', sort: findSortOption('oldest') })
  await open(page)
  await box(page, 'up to $100').tap()
  await press(page, 'Filter')
  await expect.poll(last).toMatchObject({ pub_currentAmount: ',10001', sort: findSortOption('oldest') })
  expect(await last()).not.toHaveProperty('price')

  await openLink(page, new URL(search('newest'), page.url()).href)
  await expect.poll(last).toMatchObject({ sort: findSortOption('newest') })
  await open(page)
  await expect(sheet(page).getByRole('button', { name: 'Sort by, Newest' })).toBeVisible()
  await expect(box(page, 'up to $100')).toBeChecked()
})
