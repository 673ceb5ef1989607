/*
 * Checks following a seller, from the page of a plant and from the seller's own: who is offered
 * it, what the buttons and the number of followers show, and what is sent. The buttons change
 * before the server has answered, so they prove little by themselves. The tests therefore count
 * the requests as well, look at the stored list of followed users, and hold answers back to see
 * the moments between.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { typeAccount } from '../byHand.ts'

/**
 * Exact, because 'Follow' is also found in 'Follow Seller' and 'Unfollow' when names are matched
 * in part.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const requests = (control: Control) => control.requests('/api/follow-user')

const openPlant = async (page: Page, control: Control, name: string) => {
  await page.goto(`/l/${(await control.names()).listings[name]}`)
  await expect(page.getByRole('heading', { name: 'Listed by' })).toBeAttached()
}

const openSeller = (page: Page) => page.getByRole('button', { name: /Member since/ }).click()
/**
 * Number and word are separate elements, so the step up to their parent is needed to read both.
 * Its text has no space between them, as in '3followers'.
 */
const followers = (page: Page) => page.getByText('followers', { exact: true }).locator('..')

test('a visitor who wants to follow a seller is led to the sign-in', async ({ page, control }) => {
  await openPlant(page, control, 'bare')
  // The page has two buttons for the same thing, and each has to lead to the sign-in and back by
  // itself.
  for (const name of ['Follow Seller', 'Follow']) {
    await button(page, name).click()
    await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('textbox', { name: 'Email' })).toHaveCount(0)
    await expect(button(page, name)).toBeVisible()
  }
  expect(await requests(control)).toEqual([])
})

for (const [who, isFollowed] of [
  ['whom they do not know follows them', false],
  ['whom they follow already stays so', true],
] as const)
  test(`a visitor who signs in to follow a seller ${who}`, async ({ page, control }) => {
    const { sage } = (await control.names()).users
    // The list is written in both cases, so the start does not depend on what Iris follows
    // otherwise.
    await control.put('user', { publicData: { followed: isFollowed ? [sage] : [] } }, 'iris')
    await openPlant(page, control, 'bare')
    await button(page, 'Follow Seller').click()
    await expect(page.getByText('Sign in to follow this seller.')).toBeVisible()
    await typeAccount(page, 'iris')
    // The wish to follow must not turn into its opposite for somebody who follows already: both
    // cases end with the same button, one after a single request and the other after none.
    await expect(button(page, 'Unfollow Seller')).toBeVisible()
    await expect.poll(() => requests(control)).toHaveLength(isFollowed ? 0 : 1)
  })

test('both buttons of a page and the number of followers go together', async ({ page, control, signedInAs }) => {
  const { iris, sage } = (await control.names()).users
  await signedInAs('iris')
  await openPlant(page, control, 'bare')
  await button(page, 'Follow').click()
  await expect(button(page, 'Unfollow Seller')).toBeVisible()
  await expect.poll(() => requests(control)).toHaveLength(1)

  await openSeller(page)
  await expect(followers(page)).toHaveText('3followers')
  // Three quick presses are one change of mind.
  await button(page, 'Unfollow').last().tap({ trial: true })
  const { x, y } = (await button(page, 'Unfollow').last().boundingBox())!
  // A fixed point, since the button's name changes with each press. Three presses end where one
  // would, at not following: the number goes from 3 to 2, and one request is added to the one sent
  // before, which makes 2.
  for (let press = 0; press < 3; press++) await page.touchscreen.tap(x + 20, y + 10)
  await expect(followers(page)).toHaveText('2followers')
  await expect.poll(() => requests(control)).toHaveLength(2)
  const users = await control.data('users')
  expect(users.find(({ id }) => id === iris)?.publicData.followed).not.toContain(sage)

  // The page of the plant was left while it said 'Unfollow'; it has to pick up the change made on
  // the seller's page.
  await page.goBack()
  await expect(button(page, 'Follow Seller')).toBeVisible()
  await expect(button(page, 'Follow')).toBeVisible()
})

test('nobody is offered to follow or ask before it is known who looks; sellers never are, themselves', async ({
  page,
  control,
  signedInAs,
}) => {
  // While this read is held, the app cannot know who is looking, and Rowan might be taken for a
  // buyer.
  await control.fail({ path: '*/current_user/show', held: true })
  await signedInAs('rowan')
  await openPlant(page, control, 'pink-princess')
  const offers = page.getByRole('button', { name: /Follow|Contact the seller|Report/ })
  await expect(offers).toHaveCount(0)
  await control.release()
  // Shows that the seller has been recognised. Without waiting for it, the second look for offers
  // could still fall in the time before that.
  await expect(button(page, 'Edit')).toBeVisible()
  await expect(offers).toHaveCount(0)
})

test('a follow that is refused says so and goes back to what is stored', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openPlant(page, control, 'bare')
  await control.fail({ path: '/api/follow-user', status: 400, held: true })
  await button(page, 'Follow Seller').click()
  // The button has changed while the request is still held, so it runs ahead of the answer; the
  // refusal has to turn it back.
  await expect(button(page, 'Unfollow')).toBeVisible()
  await control.release()
  await expect(page.getByText('Whom you follow could not be saved.')).toBeVisible()
  await button(page, 'Ok').click()
  await expect(button(page, 'Follow')).toBeVisible()
  // The fault is used up, so this second request is the one that gets through.
  await button(page, 'Follow Seller').click()
  await expect.poll(() => requests(control)).toHaveLength(2)
  await expect(button(page, 'Unfollow')).toBeVisible()
})
