import type { Page } from '@playwright/test'
import { comeBack, expect, test, tryAgain } from '../app.ts'
import { button, heading, openByPush, openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { fillShow, hasEntered, onlyWatch, pass, planShow } from './show.ts'

const own = '/api/my-lives'
const nothingYet = 'Create and manage your live shows'
/** Shows on their cards, by what a screen reader says first. */
const card = (page: Page, name: string) => button(page, new RegExp(`^(LIVE, )?${name}, By `))
const cards = (page: Page) => button(page, /, By /)
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('a host finds the next show first, shares it and opens its preparation; those of the past are filed away', async ({
  page,
  origin,
  signedInAs,
}) => {
  await signedInAs('holly')
  await openByPush(page, 'MyLives')
  await expect(cards(page)).toHaveText([/^Rare aroids/, /^Five small plants/, /^Monstera night/])
  await tab(page, 'Past').click()
  await expect(cards(page)).toHaveText([/^Repotting hour/])
  await tab(page, 'Incoming').click()

  const copied = page.getByRole('alertdialog', { name: 'Link copied' })
  await card(page, 'Monstera night').click({ delay: 700 })
  const link = await copied.getByText(/^http/).textContent()
  await press(page, 'OK')
  await press(page, 'Share: Rare aroids from the greenhouse')
  const other = await copied.getByText(/^http/).textContent()
  await press(page, 'OK')
  expect(other).not.toBe(link)

  await card(page, 'Monstera night').click()
  await expect(heading(page, 'My Lives')).toBeHidden()

  await page.goto(other!.replace(/^https?:\/\/[^/]+/, origin))
  await onlyWatch(page)
  await hasEntered(page)
})

test('the list of a host is still true after ten minutes and a return', async ({ page, control, signedInAs }) => {
  const put = (title: string, liveDate: string) =>
    control.put('listing', { author: 'holly', title, publicData: { type: 'live', isFinished: false, liveDate } })
  await put('Missed evening', `-${24 * 60 - 8}m`)
  await page.clock.install()
  await signedInAs('holly')
  await openByPush(page, 'MyLives')
  await expect(card(page, 'Missed evening')).toBeVisible()

  // Another device plans one.
  await put('Late idea', '+90m')
  await pass(page, control, 10 * 60_000)
  await comeBack(page)
  await expect(card(page, 'Late idea')).toBeVisible()
  await expect(card(page, 'Missed evening')).toHaveCount(0)
  await tab(page, 'Past').click()
  await expect(card(page, 'Missed evening')).toBeVisible()
})

test('shows that cannot be read are not "no shows"; a new one is there at once', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.fail({ path: own, status: 500, times: 99 })
  await signedInAs('basil')
  await openByPush(page, 'MyLives')
  await expect(button(page, 'Try again')).toBeVisible()
  await expect(page.getByText(nothingYet)).toHaveCount(0)
  await tryAgain(page, control)
  await expect(page.getByText(nothingYet)).toBeVisible()

  await control.fail({ path: own, status: 500, times: 100 })
  await planShow(page, 'First try')
  await press(page, 'Back')
  await openOver(page, 'MyLives')
  await expect(card(page, 'First try')).toBeVisible()
  await expect(button(page, 'Try again')).toBeVisible()
  await tab(page, 'Past').click()
  await openOver(page, 'Gallery', { section: 'LiveShows' })
  await fillShow(page, 'Second try')
  await page.goBack()
  await expect(card(page, 'Second try')).toBeVisible()
})

test('a host whom nobody can order from hears of it once', async ({ page, signedInAs }) => {
  const warning = heading(page, 'Your listing cannot be ordered at the moment')
  await signedInAs('clay')
  await openByPush(page, 'MyLives')
  await expect(warning).toBeVisible()
  await page.goBack()
  await expect(page.getByText(nothingYet)).toBeVisible()
  await openOver(page, 'MyBookings')
  await expect(heading(page, 'My Lives')).toBeHidden()
  await page.goBack()
  await expect(heading(page, 'My Lives')).toBeVisible()
  await expect(warning).toHaveCount(0)
})

/** Leafs through a list and gives the names of all that it shows, in their order. */
async function leafThrough(page: Page, last: string) {
  const names = new Set<string>()
  await expect(async () => {
    for (const name of await page.getByText(/^Fern \d+$/).allTextContents()) names.add(name)
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 400)
    await expect(page.getByText(last)).toBeInViewport({ timeout: 100 })
  }).toPass({ intervals: [100] })
  return [...names]
}

test('behind a strip are all of its shows, the next ones first; the strip stays as it was', async ({
  page,
  control,
  signedInAs,
}) => {
  const ferns = Array.from({ length: 30 }, (_, place) => `Fern ${place + 10}`)
  for (const [place, title] of ferns.entries())
    await control.put('listing', {
      author: 'holly',
      title,
      publicData: { type: 'live', isFinished: false, liveDate: `+${place + 60}m` },
    })
  const late = { type: 'live', isFinished: false, liveDate: '-3d', liveAt: '-0s' }
  await control.put('listing', { author: 'holly', title: 'Begun days late', publicData: late })
  await signedInAs('iris')
  await page.goto('/shop/holly')
  await expect(card(page, 'Five small plants for small windows')).toBeVisible()
  await expect(card(page, 'Begun days late')).toBeVisible()
  const strip = await cards(page).allTextContents()
  await page.getByRole('link', { name: 'Live Shows' }).click()
  await expect(heading(page, 'Live Shows').last()).toBeVisible()
  expect(await leafThrough(page, 'Monstera night')).toEqual(ferns)
  await page.goBack()
  await expect(cards(page)).toHaveText(strip)
})

test('a link can list nothing but shows that everybody may see; replays play in their place', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.put('listing', { publicData: { isPrivate: true } }, 'show-soon')
  await signedInAs('iris')
  const query = { pub_type: 'sell', pub_isPrivate: 'true', sort: ['constructor'], authorId: {} }
  await openByPush(page, 'LivesByResourcesName', { title: 'Win a plant', resourceName: '__proto__', query })
  const row = button(page, /Rare aroids from the greenhouse/)
  await expect(row).toBeVisible()
  await expect(page.getByText('Five small plants')).toHaveCount(0)
  await openOver(page, 'LivesByResourcesName', { title: 5, query: 'x', isReplay: true })
  await expect(button(page, /^Play.*Repotting hour/)).toBeVisible()
})
