/*
 * Drives the app in a browser to check the ways into a live show: a link, a seller's page, a push,
 * and the routes for preparing or editing one. The tests take a show's id from control.names() or
 * planShow, enter by one of these ways and judge by what the page then shows. Nothing is carried
 * from one test to the next, so each signs in and opens its own pages.
 */
import { expect, openLink, test } from '../app.ts'
import { button, openByPush, openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { hasEntered, openShow, planShow, watching } from './show.ts'

test('a link leads a host back to their room, and another show takes its place', async ({
  page,
  signedInAs,
  beside,
  control,
  origin,
}) => {
  await signedInAs('holly')
  // Planned in a second session, so that this page stays signed in as holly. The returned id is
  // what the later link points to.
  const other = await planShow(await beside('rowan'), 'Evening leaves', -1)
  const { shows } = await control.names()
  await openShow(page, control, 'show-on-air', 'host')
  const hosts = button(page, /^More$/)
  // Covers the room, so that the link to the same show has something to lead back from. It is also
  // the screen found at the end, once the other show is left.
  await openOver(page, 'Information', { title: 'Something else' })
  await openLink(page, `${origin}/live/${shows['show-on-air']}`)
  await expect(watching(page)).toBeVisible()
  await expect(hosts).toBeVisible()
  // The listener must be there before the reload, which raises the question and waits for its
  // answer. Dismissing it cancels the reload, so the host's button is still there afterwards.
  const stay = page.waitForEvent('dialog').then(question => question.dismiss())
  await Promise.all([stay, page.evaluate(() => location.reload())])
  await expect(hosts).toBeVisible()

  await openLink(page, `${origin}/live/${other}`)
  // Saying yes gives up the host's own room. The missing "More" button then shows that this person
  // is a mere viewer of the other show.
  await page.getByRole('alertdialog', { name: 'Leave your viewers?' }).getByRole('button', { name: 'Yes' }).click()
  await expect(hosts).toHaveCount(0)
  await expect(watching(page)).toBeVisible()
  await press(page, 'Leave the show')
  await expect(page.getByRole('heading', { name: 'Something else' })).toBeVisible()
})

test('whoever is live is watched from their page, signed in only', async ({ page, signedInAs, control }) => {
  const { shows } = await control.names()
  await page.goto(`/live/${shows['show-on-air']}`)
  await expect(page.getByRole('heading', { name: 'Sign in to continue' })).toBeVisible()
  await press(page, 'Sign In')
  await page.getByLabel('Your email address').fill('moss@fernquill.test')
  await page.getByLabel('Password', { exact: true }).fill('leaf-and-root')
  await page.keyboard.press('Enter')
  // No second visit to the address: the sign-in itself has to lead on to the show that was asked
  // for.
  await hasEntered(page)

  await signedInAs('iris')
  await page.goto('/shop/holly')
  await press(page, 'Holly P')
  await hasEntered(page)
})

test('a room whose data cannot be read says so, and opens with another try', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  // More than one failure, so that a single repeated request cannot hide the message before it is
  // seen.
  await control.fail({ path: '*/get-live-data', status: 500, times: 3 })
  const { shows } = await control.names()
  await openByPush(page, 'LiveSession', { liveId: shows['show-on-air'] })
  const failure = page.getByRole('alert').filter({ hasText: 'This show could not be loaded.' })
  // The loop below presses as long as the message is there. A click may miss because the message
  // goes away first; its error is swallowed and the loop looks again.
  await expect(failure).toBeVisible()
  // It is asked for by itself, too, which can be faster.
  while (await failure.isVisible())
    await failure
      .getByRole('button', { name: 'Try again' })
      .click({ timeout: 5000 })
      .catch(() => {})
  // isVisible() looks just once and may hit a short gap between two tries, whereas this waits
  // until the message is really gone.
  await expect(failure).toHaveCount(0)
})

test('only its host prepares and edits a show: anybody else gets the show itself', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  const { shows } = await control.names()
  const id = shows['show-coming']
  for (const [route, params] of [
    ['EditLiveSession', { liveId: id }],
    ['ScheduleNewLive', { listingId: id }],
  ] as const) {
    await openByPush(page, route, params)
    // The button has no name here, which works as long as the dialog has exactly one: a click on
    // several matches would throw.
    await page.getByRole('alertdialog', { name: 'This live event is not accessible' }).getByRole('button').click()
    await expect(page.getByRole('heading', { name: 'Monstera night' })).toBeVisible()
  }
})
