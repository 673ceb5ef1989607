import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { button, openByPush } from '../buyer.ts'
import { field } from '../seller.ts'
import { preparePlants } from './show.ts'

const focused = (page: Page) => page.locator(':focus')

/** The next controls that a key reaches, in their order; each is to be seen whole, with nothing over it. */
async function tabThrough(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) {
    await page.keyboard.press('Tab')
    await expect(focused(page)).toHaveAccessibleName(name)
    await expect(focused(page)).toBeInViewport({ ratio: 0.99 })
    await focused(page).click({ trial: true })
  }
}

/** Goes to a control that one can reach, and presses it. */
async function pressByKey(page: Page, name: string | RegExp) {
  await expect(async () => {
    await page.keyboard.press('Tab')
    await expect(focused(page)).toHaveAccessibleName(name, { timeout: 100 })
  }).toPass({ intervals: [0] })
  await page.keyboard.press('Enter')
}

/** Leaves a sheet and goes on at the control that opened it. */
async function leaveSheet(page: Page, opener: string | RegExp) {
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(focused(page)).toHaveAccessibleName(opener)
}

test('a viewer finds a show and waits for it by keyboard alone', async ({ page, signedInAs }) => {
  await signedInAs('moss')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Live' }).click()
  await expect(page.getByRole('link', { name: 'Replays' })).toBeAttached()
  await page.getByRole('link', { name: 'My Lives' }).focus()
  await tabThrough(page, 'holly, LIVE', 'holly', 'Join the show', 'holly', 'Notify Me', 'Details')
  await page.keyboard.press('Enter')

  await expect(page.getByRole('timer')).toBeVisible()
  await tabThrough(page, 'Back', 'holly', 'Save & Notify Me', 'Live & Shipping information')
  await page.keyboard.press('Enter')
  await expect(focused(page)).toContainText('Shipping is $29')
  await pressByKey(page, 'See less')
  await pressByKey(page, 'Wallet')
  await tabThrough(page, 'Close', /^Shipping information is required/, /^Payment method valid/, 'Continue')
  await leaveSheet(page, 'Wallet')
  await tabThrough(page, 'Store')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toBeInViewport({ ratio: 0.99 })
  await tabThrough(page, 'Close', 'All Listings', 'Sold')
  await leaveSheet(page, 'Store')
})

test('a host plans and prepares a show by keyboard alone', async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  await openByPush(page, 'ScheduleNewLive')
  await expect(field(page, 'Name your show')).toBeFocused()
  await button(page, 'Close').focus()
  await tabThrough(page, 'Add a photo', 'Name your show', /^Describe your show/, /^Date, /)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Close' })).toBeFocused()
  await tabThrough(page, /day, /, /day, /)
  await page.keyboard.press('Enter')
  await expect(focused(page)).toHaveRole('heading')
  await tabThrough(page, 'Change day', '9 AM', '10 AM')
  await page.keyboard.press('Enter')
  await expect(button(page, '10 AM')).toHaveAttribute('aria-pressed', 'true')
  await pressByKey(page, 'Schedule')
  await expect(focused(page)).toHaveAccessibleName(/^Date, .* 10:00 AM$/)

  await preparePlants(page, control, 'show-coming')
  await button(page, 'Back').focus()
  await tabThrough(page, /^Monstera night/, 'Go live', 'Add Moderators +', 'Start Practice Mode', 'Add Plant +')
  await page.keyboard.press('Enter')
  await expect(field(page, 'Plant Name')).toBeFocused()
  await tabThrough(page, 'Price', 'Quantity')
  await leaveSheet(page, 'Add Plant +')
})
