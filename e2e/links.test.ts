import type { Page } from '@playwright/test'
import { expect, openLink, push, test } from './app.ts'

const heading = (page: Page, name: string) => page.getByRole('heading', { name })

test('a link opens its screen over the tabs, and going back leads there', async ({ page, origin }) => {
  await page.goto('/shop/rowan')
  await expect(heading(page, 'rowan')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()

  await openLink(page, `${origin}/lives`)
  await expect(page.getByRole('tab', { name: 'Live' })).toHaveAttribute('aria-selected', 'true')
})

test('a short link that answers late leaves alone whoever has gone elsewhere', async ({ page, origin, control }) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  const info = { dynamicLinkInfo: { link: `${origin}/shop/rowan` }, suffix: { option: 'SHORT' } }
  const answer = await page.request.post('/services/links/v1/shortLinks', { data: info })
  const { shortLink } = await answer.json()
  await control.fail({ path: '/services/links/resolve', delayMs: 500 })

  const isAnswered = page.waitForResponse(/resolve/)
  await openLink(page, shortLink)
  await page.getByRole('tab', { name: 'Live' }).click()
  await isAnswered
  await openLink(page, `${origin}/membership`)
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('tab', { name: 'Live' })).toHaveAttribute('aria-selected', 'true')

  await openLink(page, shortLink)
  await expect(heading(page, 'rowan')).toBeVisible()
})

test('a short link that cannot be looked up says so, and can be tried again', async ({ page, origin, control }) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  const info = { dynamicLinkInfo: { link: `${origin}/shop/rowan` }, suffix: { option: 'SHORT' } }
  const answer = await page.request.post('/services/links/v1/shortLinks', { data: info })
  const { shortLink } = await answer.json()
  await control.fail({ path: '/services/links/resolve', status: 500 })
  await openLink(page, shortLink)
  const notice = page.getByRole('alertdialog', { name: 'This link could not be opened' })
  await notice.getByRole('button', { name: 'Try again' }).click()
  await expect(heading(page, 'rowan')).toBeVisible()
  await expect(notice).toHaveCount(0)
})

test('a link closes the sheet that lies open, and nothing that the person has opened before', async ({
  page,
  origin,
  control,
}) => {
  const onTop = page.locator(':not([inert] *)')
  const { users } = await control.names()
  await page.goto('/marketplace?pub_genus=monstera')
  await expect(heading(page, 'Monstera')).toBeVisible()
  await push(page, 'click', { additionalData: { screen: 'UserProfile', userId: users.rowan } })
  await expect(heading(page, 'rowan').and(onTop)).toBeVisible()
  await openLink(page, `${origin}/marketplace?pub_genus=hoyas`)
  await page.getByRole('button', { name: 'Filters' }).and(onTop).click()
  await expect(page.getByRole('dialog', { name: 'Filters' })).toBeVisible()

  await openLink(page, `${origin}/shop/linden`)
  await expect(heading(page, 'linden').and(onTop)).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  for (const name of ['Hoyas', 'rowan', 'Monstera']) {
    await page.goBack()
    await expect(heading(page, name).and(onTop)).toBeVisible()
  }
})

test('a clicked notification opens its screen, whatever it says beside; no screen of ours, nothing', async ({
  page,
}) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  const click = (additionalData: object) => push(page, 'click', { additionalData })
  await click({ screenNavigation: 'Nowhere', navigationParams: '{}' })
  await click({ screenNavigation: 'Messages', navigationParams: 'no json' })
  await expect(page.getByRole('tab', { name: 'Messages' })).toHaveAttribute('aria-selected', 'true')
  await click({ screenNavigation: 'Information', navigationParams: '{"title":"Frost","information":[{}]}' })
  await expect(heading(page, 'Frost')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await push(page, 'shown', { title: 'Rowan sells', additionalData: { screen: 'Sell' } })
  await page.getByRole('button', { name: 'Rowan sells' }).click()
  await expect(page.getByRole('tab', { name: 'Sell' })).toHaveAttribute('aria-selected', 'true')
})
