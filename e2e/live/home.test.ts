/*
 * Browser tests of the Live tab on the home page: which cards it shows, how they change while
 * somebody looks, and what remains when reading fails. The tests change shows through `control`
 * and then make the page read again, either by letting more than one interval pass on its clock or
 * by `comeBack`. How a show stands is told by the button on its card: join, details or play.
 */
import type { Page } from '@playwright/test'
import { comeBack, expect, hide, test, tryAgain } from '../app.ts'
import { press } from '../seller.ts'
import { pass } from './show.ts'

/**
 * Serves both to make the lists fail and to count how often they were asked for.
 */
const queries = '*/listings/query'
/**
 * Titles find the cards on the page; `control` knows the same shows by keys such as `show-on-air`
 * and `show-soon`.
 */
const onAir = 'Rare aroids from the greenhouse'
const soon = 'Five small plants for small windows'
const coming = 'Monstera night'
const replay = 'Repotting hour'

async function openLives(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Live' }).click()
}

/** One of the large cards at the top. */
const card = (page: Page, title: string) => page.getByRole('group', { name: title })
const join = (page: Page, title: string) => card(page, title).getByRole('button', { name: 'Join the show' })
const details = (page: Page, title: string) => card(page, title).getByRole('button', { name: 'Details' })
/**
 * Offered only where there is no show at all, so its absence tells a failed list from an empty
 * one.
 */
const invitation = (page: Page) => page.getByRole('button', { name: 'Request Early Access' })

/** Longer than the page waits before it reads everything again. */
const aReading = 80_000

test('whoever looks for ten minutes sees how each show stands', async ({ page, control }) => {
  await page.clock.install()
  const late = 'Late cuttings'
  const cover = 'poster-window-live'
  // Three readings of 80 seconds make four minutes, so this show is 57 minutes late at first and
  // 61 at the end, when its card has to be gone.
  await control.put('listing', {
    author: 'holly',
    title: late,
    cover,
    publicData: { type: 'live', liveDate: '-57m' },
  })
  await openLives(page)
  await expect(join(page, onAir)).toBeVisible()
  await expect(card(page, coming)).toContainText(/day at .*Monstera night/)
  // Asks only that the button is in the page, wherever its card stands in the row.
  await expect(details(page, late)).toBeAttached()
  await expect(card(page, replay).getByRole('button', { name: /^Play/ })).toBeAttached()

  // A host begins, and is not heard of any more.
  await control.put('listing', { publicData: { liveAt: '-0s' } }, 'show-soon')
  await pass(page, control, aReading)
  await expect(join(page, soon)).toBeAttached()
  await pass(page, control, aReading)
  // The host was heard of once, and two readings later that is 160 seconds ago. The card no longer
  // offers to join but goes back to details.
  await expect(details(page, soon)).toBeAttached()

  await control.put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  await pass(page, control, aReading)
  await expect(card(page, onAir)).toHaveCount(0)
  // Never began, and is by now more than an hour late.
  await expect(card(page, late)).toHaveCount(0)
})

test('a show that is put before the others leaves the one in the middle there', async ({ page, control }) => {
  await openLives(page)
  // By keyboard: the cards take no tap while they settle, and the test would scroll them away to find a better place.
  await page.getByRole('button', { name: 'Show 2 of 4' }).press('Enter')
  // A ratio of 1 wants the whole card in view; one that is cut off at the side does not count.
  await expect(details(page, coming)).toBeInViewport({ ratio: 1 })
  await control.put('listing', { publicData: { liveAt: '-0s' } }, 'show-soon')
  await comeBack(page)
  await expect(join(page, soon)).toBeAttached()
  // The show that just began moves in front, so the card in the middle is now the third and no
  // longer the second. The marked button has to move along while the card stays where it is.
  await expect(page.getByRole('button', { name: 'Show 3 of 4' })).toHaveAttribute('aria-current', 'true')
  await expect(details(page, coming)).toBeInViewport({ ratio: 1 })
})

test('the host on air is seen on the card in the middle, only while somebody looks', async ({ page, control }) => {
  await openLives(page)
  const picture = card(page, onAir).locator('video')
  await expect(picture).toBeVisible()
  await hide(page, true)
  // The video is taken out of the page, not just paused, while nobody looks.
  await expect(picture).toHaveCount(0)
  await hide(page, false)
  await expect(picture).toBeVisible()
  await control.put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  await comeBack(page)
  await expect(picture).toHaveCount(0)
})

test('a replay goes on when newer ones take its place', async ({ page, control }) => {
  await openLives(page)
  const play = card(page, replay).getByRole('button', { name: /^Play/ })
  // Brings the last card, the replay, to the middle before it is played.
  await press(page, 'Show 4 of 4')
  await play.click()
  // Undefined while nothing fills the screen.
  const isWide = () => page.evaluate(() => document.fullscreenElement?.tagName)
  await expect.poll(isWide).toBe('VIDEO')
  // Both new shows need an address of a film to count as replays; being finished alone does not
  // give them one.
  const metadata = { hasLiveReplay: true, liveReplayUrls: ['http://localhost/services/media/film.mp4'] }
  for (const title of ['Newer', 'Newest'])
    await control.put('listing', {
      author: 'holly',
      title,
      publicData: { type: 'live', isFinished: true, liveDate: '-1d' },
      metadata,
    })
  const asked = async () => (await control.requests(queries)).length
  const before = await asked()
  await comeBack(page)
  // Coming back reads four lists. Waiting for the exact number makes sure that the page has asked
  // for all of them, the replays included.
  await expect.poll(asked).toBe(before + 4)
  // A request is counted when it is made, not when its answer is on the page. The pause leaves
  // time for the new lists to arrive, which is the moment when the playing film could be torn
  // away.
  await page.waitForTimeout(500)
  expect(await isWide()).toBe('VIDEO')
  await page.evaluate(() => document.exitFullscreen())
  // Only after the film was closed does its card give way to the newer ones.
  await expect(play).toHaveCount(0)
  await expect(card(page, 'Newest')).toBeAttached()
})

test('live shows rest, and go on without a new start of the app', async ({ page, control }) => {
  await page.clock.install()
  // Switches the state that the page reads along with its lists; the page learns of it at its next
  // reading.
  const rest = (isInMaintenance: boolean) => control.put('live-maintenance', { isInMaintenance })
  const sign = page.getByRole('heading', { name: 'Live shows are resting' })
  await openLives(page)
  await expect(join(page, onAir)).toBeVisible()
  await rest(true)
  await pass(page, control, aReading)
  await expect(sign).toBeVisible()
  await expect(join(page, onAir)).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Start your show' })).toHaveCount(0)

  // What cannot be read changes nothing.
  await control.fail({ path: '*/live-maintenance', status: 500 })
  // After a failed reading the last known state holds, so the sign stays.
  await pass(page, control, aReading)
  await expect(sign).toBeVisible()
  await rest(false)
  await pass(page, control, aReading)
  await expect(join(page, onAir)).toBeVisible()
})

test('lists that fail are no empty lists', async ({ page, control }) => {
  // Concerns only queries that mention `live`, and fails often enough to outlast repeated
  // readings.
  const isDown = { path: queries, match: 'live', status: 500, times: 99 }
  await control.fail(isDown)
  await openLives(page)
  const again = page.getByRole('button', { name: 'Try again' })
  await expect(again).toBeVisible()
  await expect(invitation(page)).toHaveCount(0)
  await tryAgain(page, control)
  await expect(join(page, onAir)).toBeVisible()
  await expect(again).toHaveCount(0)

  // What is there stays.
  await control.fail(isDown)
  // The same failure now meets a page that has its lists: the offer to try again appears beside
  // the cards and does not replace them.
  await comeBack(page)
  await expect(again).toBeVisible()
  await expect(join(page, onAir)).toBeVisible()
  await tryAgain(page, control)
  await expect(again).toHaveCount(0)
})

test('where there is no show at all, people are asked to become hosts', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  const { shows } = await control.names()
  // Finishing takes away the shows that are on air or to come, and the second flag the replays.
  // With one of the two alone some cards would remain.
  const gone = { publicData: { isFinished: true }, metadata: { hasLiveReplay: false } }
  for (const id of Object.keys(shows)) await control.put('listing', gone, id)
  await openLives(page)
  await invitation(page).click()
  await expect(page.getByText('We are vetting interested sellers')).toBeVisible()
})

test('a card leads a viewer into the show, and its host to what they have prepared', async ({ page, beside }) => {
  // Nobody is signed in on this page, so the button leads to the request to sign in.
  await openLives(page)
  await join(page, onAir).click()
  await expect(page.getByRole('heading', { name: 'Sign in to watch live shows' })).toBeVisible()

  const holly = await beside('holly')
  await openLives(holly)
  await join(holly, onAir).click()
  // The same button brings the host of the show to the page where they prepare it, which is known
  // by its offer to practise.
  await expect(holly.getByRole('button', { name: /Practice/i })).toBeVisible()
})
