import type { Page } from '@playwright/test'
import { comeBack, expect, test } from '../app.ts'
import { openByPush } from '../buyer.ts'
import { press } from '../seller.ts'
import { askForShow, decide, hasEntered, openShow } from './show.ts'

const search = (page: Page) => page.getByRole('searchbox', { name: 'Search username...' })
const person = (page: Page, username: string) => page.getByRole('checkbox', { name: username, exact: true })
const moderators = (page: Page, names: string) =>
  page.getByRole('button', { name: `Moderators: ${names}`, exact: true })
const told = (page: Page, words: string) => page.getByRole('alertdialog', { name: words })

/** Finds somebody by the beginning of their name, and names them. */
async function choose(page: Page, username: string) {
  await search(page).fill(username.slice(0, 3))
  await person(page, username).click()
  await expect(person(page, username)).toBeChecked()
}

test('a host names moderators on two devices, before the show and while it runs, and each of them learns of it', async ({
  page: phone,
  beside,
  signedInAs,
  control,
}) => {
  const { shows } = await control.names()
  const show = { liveId: shows['show-on-air'] }
  /** Here the sheets that ask viewers for an address may stay: what people are told lies above them. */
  const enter = async (page: Page) => {
    await askForShow(page, control, 'show-on-air')
    await hasEntered(page)
  }
  await signedInAs('holly')
  const [tablet, moss, ivy] = (await Promise.all(['holly', 'moss', 'ivy'].map(beside))) as [Page, Page, Page]

  await Promise.all([phone, tablet].map(page => openByPush(page, 'EditLiveSession', show)))
  for (const page of [phone, tablet]) await press(page, 'Add Moderators +')
  await choose(phone, 'moss')
  await choose(tablet, 'reed')
  // What one device saves is not taken back by the other, which still shows the older list.
  await press(phone, 'Validate')
  await expect(moderators(phone, 'moss')).toBeVisible()
  await press(tablet, 'Validate')
  await expect(moderators(tablet, 'moss, reed')).toBeVisible()
  await comeBack(phone)
  await expect(moderators(phone, 'moss, reed')).toBeVisible()

  await enter(moss)
  await expect(told(moss, 'You are a moderator for this live')).toBeVisible()
  await press(moss, 'Ok')

  await enter(ivy)
  await moderators(phone, 'moss, reed').click()
  await choose(phone, 'ivy')
  await search(phone).fill('')
  await person(phone, 'moss').click()
  await press(phone, 'Yes')
  await press(phone, 'Validate')
  await expect(told(ivy, 'You are now a moderator of this live')).toBeVisible()
  await expect(told(moss, 'You are no longer a moderator')).toBeVisible()

  // In the room, the host's other device takes one away while the page with the old list is open.
  await press(ivy, 'Ok')
  await moderators(phone, 'reed, ivy').click()
  await openShow(tablet, control, 'show-on-air', 'host')
  await decide(tablet, 'ivy', 'Revoke moderator status')
  await expect(told(ivy, 'You are no longer a moderator')).toBeVisible()
  await choose(phone, 'clover')
  await press(phone, 'Validate')
  await expect(moderators(phone, 'reed, clover')).toBeVisible()
})

test('whoever chooses moderators finds everybody but themselves, and keeps the choice when it cannot be saved', async ({
  page,
  signedInAs,
  control,
}) => {
  const { shows, users } = await control.names()
  await signedInAs('holly')
  await openByPush(page, 'EditLiveSession', { liveId: shows['show-coming'] })
  await press(page, 'Add Moderators +')
  await search(page).fill('holly')
  await expect(page.getByText('Nothing found').last()).toBeVisible()

  // The answer for the first letters comes after that for the whole name.
  await control.fail({ path: '*queries', match: 'ro', delayMs: 1500 })
  await search(page).fill('ro')
  await search(page).fill('moss')
  await expect(person(page, 'moss')).toBeVisible()
  await page.waitForTimeout(2000)
  await expect(person(page, 'rowan')).toHaveCount(0)

  await person(page, 'moss').click()
  await control.fail({ path: '*own_listings/update', status: 503 })
  await press(page, 'Validate')
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await expect(person(page, 'moss')).toBeChecked()
  await press(page, 'Validate')
  await expect(moderators(page, 'moss')).toBeVisible()
  const host = async () => (await control.data('users')).find(({ id }) => id === users.holly)!
  await expect.poll(async () => Object.keys((await host()).privateData.moderators ?? {})).toEqual([users.moss])

  await moderators(page, 'moss').click()
  await choose(page, 'reed')
  await press(page, 'Close')
  await control.fail({ path: '*own_listings/update', held: true })
  await told(page, 'Would you like to save your changes?').getByRole('button', { name: 'Save' }).click()
  // It takes its time: the page that is opened since then stays.
  await press(page, 'Close')
  await moderators(page, 'moss').click()
  await control.release()
  await expect(person(page, 'reed')).toBeChecked()
  await press(page, 'Validate')
  await expect(moderators(page, 'moss, reed')).toBeVisible()
})

const openLives = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Live' }).click()
}
const requestAccess = (page: Page) => page.getByRole('button', { name: 'Request Early Access' })

test('a seller asks to be let in as a host, once however often they press, and plans a show when they are', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('rowan')
  await openLives(page)
  await press(page, 'Start your show')
  await control.fail({ path: '*early-access-request', status: 500 })
  await requestAccess(page).click()
  await expect(page.getByText('An error occurred, please retry later.')).toBeVisible()
  await control.fail({ path: '*early-access-request', delayMs: 1000 })
  await requestAccess(page).click({ clickCount: 5, delay: 30 })
  await expect(page.getByText('Requested')).toBeVisible()
  expect((await control.data('mails')).filter(({ about }) => about === 'live-early-access')).toHaveLength(1)

  await control.put('user', { metadata: { canCreateLiveSession: true } }, 'rowan')
  await press(page, 'Close')
  await press(page, 'Start your show')
  await expect(page.getByText('You are in! You can host live shows now.')).toBeVisible()
})

test('a host whose record cannot be read is told so, and not sent to ask for early access', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('holly')
  await control.fail({ path: '*current_user/show', status: 503, times: 99 })
  await openLives(page)
  await press(page, 'Start your show')
  await press(page, 'Ok')
  await expect(requestAccess(page)).toHaveCount(0)
  await control.mend()
  await press(page, 'Start your show')
  await expect(page.getByText(/^Schedule/).first()).toBeVisible()
})

test('the Live tab begins with the hosts on air whom somebody follows, and shows their plan before the others', async ({
  page,
  signedInAs,
  control,
}) => {
  await control.put('user', { privateData: { membershipPlanId: 'premiumPlan' } }, 'moss')
  await signedInAs('moss')
  await openLives(page)
  const plans = page.getByRole('link', { name: /Plan$|^Intl\. Seller$/ })
  const names = ['My Membership, Verified Plan', 'Memberships, Starter Plan', 'Intl. Seller']
  await expect.poll(() => plans.evaluateAll(all => all.map(one => one.getAttribute('aria-label')))).toEqual(names)
  await page.getByRole('button', { name: 'holly, LIVE' }).click()
  await hasEntered(page)
})
