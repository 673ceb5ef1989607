import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'

const save = '/services/marketplace/v1/api/current_user/update_profile'
const genus = (page: Page, name: string) => page.getByRole('checkbox', { name })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const isFollowed = (page: Page, name: string, followed: boolean) =>
  expect(genus(page, name)).toHaveAttribute('aria-checked', String(followed))

const followed = async (control: Control) => {
  const users = await control.data('users')
  return users.find(({ metadata }) => metadata.username === 'iris')?.privateData.genusesFollowed
}
async function open(page: Page) {
  await page.getByRole('link', { name: 'Follow', exact: true }).tap()
  await expect(page.getByRole('heading', { name: "Curate iris's Feed" })).toBeVisible()
}
const isLeft = (page: Page) => expect(page.getByRole('heading', { name: "Curate iris's Feed" })).toHaveCount(0)

test.beforeEach(async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await page.goto('/')
})

test('genera are chosen among the popular ones and by their first letters; only "Done" saves', async ({
  page,
  control,
}) => {
  await open(page)
  await genus(page, 'Hoyas').tap()
  await button(page, 'Close').tap()
  await isLeft(page)

  await open(page)
  await isFollowed(page, 'Hoyas', false)
  await isFollowed(page, 'Monstera', true)
  await genus(page, 'Monstera').tap()
  await page.getByRole('searchbox', { name: 'Find a genus' }).fill('zam')
  await genus(page, 'Zamia').tap()
  await page.getByRole('searchbox', { name: 'Find a genus' }).fill('')
  await expect(page.getByText('In your feed: Zamia, Anthurium')).toBeVisible()
  await button(page, 'Done').tap()
  await isLeft(page)
  await expect.poll(() => followed(control)).toEqual(['anthurium', 'zamia'])
})

test('all at once, the popular ones, and none, which means all', async ({ page, control }) => {
  const popular = [
    'alocasia',
    'anthurium',
    'hoyas',
    'monstera',
    'philodendron',
    'rhaphidophora',
    'scindapsus',
    'syngonium',
  ]
  await open(page)
  await button(page, 'Follow All').tap()
  await isLeft(page)
  await expect.poll(async () => ((await followed(control)) as string[]).length).toBe(2076)

  await open(page)
  await button(page, 'Follow Most Popular').tap()
  await isLeft(page)
  await expect.poll(async () => [...((await followed(control)) as string[])].sort()).toEqual(popular)

  await open(page)
  for (const key of popular) await genus(page, key.charAt(0).toUpperCase() + key.slice(1)).tap()
  await expect(page.getByText('Not sure yet? Done follows all genera.')).toBeVisible()
  await button(page, 'Done').tap()
  await expect.poll(async () => ((await followed(control)) as string[]).length).toBe(2076)
})

test('a choice that could not be saved says so in the feed, and is there for another try', async ({
  page,
  control,
}) => {
  await control.fail({ path: save, status: 400 })
  await open(page)
  await genus(page, 'Hoyas').tap()
  await button(page, 'Done').tap()
  await isLeft(page)
  const failure = page.getByRole('alert').filter({ hasText: 'Your genera could not be saved.' })
  await expect(failure).toBeInViewport()
  expect(await followed(control)).toEqual(['monstera', 'anthurium'])
  await open(page)
  await isFollowed(page, 'Hoyas', true)
  await button(page, 'Close').tap()

  await failure.getByRole('button', { name: 'Try again' }).tap()
  await expect(failure).toHaveCount(0)
  await expect.poll(() => followed(control)).toEqual(['monstera', 'anthurium', 'hoyas'])
})
