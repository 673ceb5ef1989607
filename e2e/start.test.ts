/*
 * Checks how the app starts for a visitor and for a signed-in person, and what it does when the
 * services it asks at the start fail, stay silent or announce maintenance. The first faults and
 * data are put in place before the page is loaded, because the load sets off the reads. Long waits
 * run on an installed clock and so take no real time. The last tests send a request from the page
 * itself, to make sure that a lost one is not silently repeated.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const isOn = (page: Page, name: string) => expect(tab(page, name)).toHaveAttribute('aria-selected', 'true')

test('a visitor sees the splash, then the six tabs, on Discover', async ({ page, control }) => {
  // The splash stays as long as this read is held, so the checks on it do not race with the start.
  await control.fail({ path: '/services/cms/api/mobile-home-page', held: true })
  await page.goto('/')
  await expect(page.getByRole('status', { name: 'Fernquill' })).toBeVisible()
  await expect(tab(page, 'Discover')).toHaveCount(0)

  await control.release()
  await isOn(page, 'Discover')
  for (const name of ['My Feed', 'Live', 'Sell', 'Messages', 'Profile']) await expect(tab(page, name)).toBeVisible()
  await expect(page.getByRole('status', { name: 'Fernquill' })).toHaveCount(0)
  // Without a session there is nobody to ask about, so the start must not send such a request at
  // all.
  expect(await control.requests('*/current_user/*')).toEqual([])
})

test('a signed-in person starts on the feed, with the counts of what waits for them', async ({
  page,
  control,
  signedInAs,
}) => {
  // The two booking counts are added up on the Profile tab, 2 + 118 = 120, while messages have a
  // tab of their own.
  const privateData = { messagesBadge: 3, bookingsRequestBadge: 2, bookingsOthersBadge: 118 }
  await control.put('user', { privateData }, 'iris')
  await signedInAs('iris')
  await page.goto('/')
  await isOn(page, 'My Feed')
  await expect(tab(page, 'Messages')).toContainText('3')
  await expect(tab(page, 'Profile')).toContainText('120')
})

test('the app opens without what start-up could not read, within ten seconds, and makes up for it', async ({
  page,
  control,
}) => {
  await control.fail({ path: '/api/fees', status: 500 })
  await control.fail({ path: '/services/cms/api/mobile-maintenances', drop: 'before' })
  await control.fail({ path: '/services/cms/api/mobile-home-page', status: 500 })
  // The other three reads fail at once. This one never answers, so only the app's own time limit
  // can let it open.
  await control.fail({ path: '/services/cms/api/mobile-feed', held: true })
  await page.clock.install()
  await page.goto('/')
  // The clock may run only after the feed has been asked for; before that, the wait that is to end
  // within ten seconds might not have begun.
  await expect.poll(() => control.requests('/services/cms/api/mobile-feed')).toHaveLength(1)
  await page.clock.runFor(10_000)
  await isOn(page, 'Discover')
  // The editors' pages come when they can be read.
  await expect(page.getByText('Monsteras with character')).toBeVisible()
})

test('while the marketplace is being worked on, the splash stays; then the app opens by itself', async ({
  page,
  control,
}) => {
  const notice = { version: '1.0.0', target: { platform: 'android' } }
  await control.put('maintenance', notice, 'works')
  await page.clock.install()
  await page.goto('/')
  const asked = async () => (await control.requests('/services/cms/api/mobile-maintenances')).length
  // Two requests belong to the start itself. fastForward fires a due timer at most once, so the
  // jump of 80 seconds adds a single one, from 2 to 3.
  await expect.poll(asked).toBe(2)
  await page.clock.fastForward(80_000)
  await expect.poll(asked).toBe(3)
  await expect(page.getByRole('status', { name: 'Fernquill' })).toBeVisible()
  await expect(tab(page, 'Discover')).toHaveCount(0)

  // Put under the same name, so it replaces the notice of 1.0.0. The app is not reloaded: it has
  // to find out at its next look.
  await control.put('maintenance', { version: '0.9.0' }, 'works')
  await page.clock.fastForward(80_000)
  await isOn(page, 'Discover')
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

for (const drop of ['before', 'after'] as const)
  test(`a request that gets no answer (${drop} it is dealt with) was sent once`, async ({ page, control }) => {
    await page.goto('/')
    const path = '/services/cms/api/genuses'
    // Runs in the page, so that the browser's own handling of connections is tested. A lost answer
    // is turned into a word, as a rejected fetch would make evaluate throw.
    const post = () =>
      page.evaluate(async address => {
        const body = JSON.stringify({ genusSlug: 'hoya', genusName: 'Hoya', speciesName: 'Nova', speciesSlug: 'nova' })
        const headers = { 'Content-Type': 'application/json' }
        return fetch(address, { method: 'POST', headers, body }).then(
          () => 'answered',
          () => 'lost',
        )
      }, path)
    const sent = async () => (await control.requests(path)).filter(({ method }) => method === 'POST')
    // Browsers repeat a request only on a connection that has served before.
    expect(await post()).toBe('answered')
    await control.fail({ method: 'POST', path, drop })
    expect(await post()).toBe('lost')
    // One answered and one lost make 2; a repeat by the browser would make it 3.
    expect(await sent()).toHaveLength(2)
  })
