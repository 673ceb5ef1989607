import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const send = (page: Page, name: string, detail: unknown) =>
  page.evaluate(
    ([type, what]) => void window.dispatchEvent(new CustomEvent(type as string, { detail: what })),
    [`fernquill:${name}`, detail],
  )
const heading = (page: Page, name: string) => page.getByRole('heading', { name })

test('a link opens its screen over the tabs, and going back leads there', async ({ page, origin }) => {
  await page.goto('/shop/rowan')
  await expect(heading(page, 'rowan')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()

  await send(page, 'link', `${origin}/lives`)
  await expect(page.getByRole('tab', { name: 'Live' })).toHaveAttribute('aria-selected', 'true')
})

test('a clicked notification opens its screen; what is no screen of ours opens nothing', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  const click = (additionalData: object) => send(page, 'push', { kind: 'click', notification: { additionalData } })
  await click({ screenNavigation: 'Nowhere', navigationParams: '{}' })
  await click({ screenNavigation: 'Messages', navigationParams: 'no json' })
  await expect(page.getByRole('tab', { name: 'Messages' })).toHaveAttribute('aria-selected', 'true')
  await click({ screen: 'FAQ' })
  await expect(heading(page, 'Help Center')).toBeVisible()
})
