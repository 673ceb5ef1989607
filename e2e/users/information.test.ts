/*
 * Checks the screens that inform: terms, privacy policy, help topics, the choice of language and
 * short notices. They are opened by name over a running app, much of their text comes from the
 * content service, and control can replace it or make the read fail. Counting requests tells text
 * that was kept from text that was read again.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { openOver } from '../buyer.ts'

/** As a link or push does. */
async function open(page: Page, screenNavigation: string, params = {}) {
  // Loads the app anew, which also drops what it keeps in memory. Tests that close a screen and
  // open it a second time call openOver directly to stay in the same run.
  await page.goto('/')
  // The app must have finished its start before a screen can be opened over it.
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  await openOver(page, screenNavigation, params)
}
const close = (page: Page) => page.getByRole('button', { name: 'Close' }).click()

test('the terms are read once and then open at once; links in them open in the web sheet', async ({
  page,
  control,
}) => {
  // Three paragraphs, with a heading, two kinds of links, and raw markup. Of the last only words
  // may remain: 'Raw & ' as text, 'no' without a link, and a page title that the script did not
  // change.
  const content = [
    '## Buying',
    'Read our [help page](/help) or write to <hello@fernquill.test>.',
    '<b onclick="document.title=1">Raw</b> &amp; <script>document.title = "run"</script>[no](javascript:alert(1))',
  ].join('\n\n')
  await control.put('pages', { title: 'Our terms', content }, 'terms')
  await open(page, 'TermsOfServices')
  await expect(page.getByRole('heading', { name: 'Our terms' })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Buying', level: 2 })).toBeVisible()
  await expect(page.getByRole('link', { name: 'hello@fernquill.test' })).toHaveAttribute(
    'href',
    'mailto:hello@fernquill.test',
  )
  await expect(page.getByText('Raw & ')).toBeVisible()
  await expect(page.getByRole('link', { name: 'no' })).toHaveCount(0)

  // The address is relative and belongs to the site, yet it opens in a frame over the terms, so
  // the reader does not lose them.
  await page.getByRole('link', { name: 'help page' }).click()
  const sheet = page.getByRole('dialog', { name: 'Web page' })
  await expect(sheet.frameLocator('iframe').getByRole('heading', { name: 'Help centre' })).toBeVisible()
  await sheet.getByRole('button', { name: 'Close' }).click()
  await expect(sheet).toBeHidden()

  await close(page)
  await openOver(page, 'TermsOfServices')
  await expect(page.getByRole('heading', { name: 'Our terms' })).toBeVisible()
  // One request for two openings: the second was served from what the first had read.
  expect(await control.requests('/services/cms/api/pages')).toHaveLength(1)
  expect(await page.title()).not.toBe('run')
})

test('a policy that fails or comes empty is asked for again', async ({ page, control }) => {
  const path = '/services/cms/api/pages'
  // Three ways to get nothing: an error, a text that is no data, and a proper answer with an empty
  // list. The last two come with status 200, so the status alone cannot decide.
  const lost = [{ status: 500 }, { status: 200, body: 'Down for maintenance' }, { status: 200, body: { data: [] } }]
  for (const fault of lost) await control.fail({ method: 'GET', path, ...fault })
  await open(page, 'PrivacyPolicy')
  for (const place of lost.keys()) {
    // The first attempt is made by opening the screen, so only the second and third need the
    // button. Waiting for 1, 2 and 3 requests keeps an alert from an earlier attempt from standing
    // in for the present one.
    if (place > 0) await page.getByRole('button', { name: 'Try again' }).click()
    await expect.poll(() => control.requests(path)).toHaveLength(place + 1)
    await expect(page.getByRole('alert')).toHaveText(/An error has occured/)
  }
  await close(page)
  // The three faults are used up by now. The policy shows only if the failures were not kept as
  // its text.
  await openOver(page, 'PrivacyPolicy')
  await expect(page.getByRole('heading', { name: 'Privacy Policy' })).toBeVisible()
})

test('the help page opens one topic after the other, closed at first', async ({ page }) => {
  await open(page, 'FAQ')
  const topic = (name: string) => page.getByRole('button', { name })
  await expect(page.getByRole('heading', { name: 'Help Center' })).toBeVisible()
  await expect(page.locator('[aria-expanded="false"]')).toHaveCount(5)
  await topic('Returns and exchanges').click()
  await topic('Contact').click()
  await expect(page.getByText('What if my plant is never shipped?')).toBeVisible()
  await topic('Returns and exchanges').click()
  await expect(page.getByText('What if my plant is never shipped?')).toBeHidden()
  await page.getByRole('link', { name: 'Write to Fernquill' }).click()
  // The link opens inside a frame on the same page, so the heading has to be sought there.
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Contact' })).toBeVisible()
})

test('whatever language is chosen, the app starts anew in English', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  // Holds the write of the language, so that the loading sign and the disabled choice can be seen
  // before the app starts anew.
  await control.fail({ method: 'POST', path: '*/current_user/update_profile', held: true })
  await open(page, 'UpdateLanguage')
  const english = page.getByRole('radio', { name: 'English' })
  const french = page.getByRole('radio', { name: 'French' })
  await expect(english).toBeChecked()
  // Set up before the click and awaited after the release: a load that came before anybody
  // listened would be missed.
  const restarted = page.waitForEvent('load')
  await french.click()
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  await expect(french).toBeDisabled()
  await control.release()
  await restarted
  // The restart has closed the screen, so it is opened once more to see what is chosen now.
  await openOver(page, 'UpdateLanguage')
  await expect(english).toBeChecked()
  const iris = (await control.data('users')).find(({ metadata }) => metadata.username === 'iris')
  // French was pressed, but what is stored is English as well, so the page and the account agree.
  expect(iris?.privateData.language).toBe('en')
})

test('a notice shows its title and its text', async ({ page }) => {
  // Title and text are handed over with the call that opens the screen.
  await open(page, 'Information', { title: 'Cold nights', information: 'Ask for a heat pack.' })
  await expect(page.getByRole('heading', { name: 'Cold nights' })).toBeVisible()
  await expect(page.getByText('Ask for a heat pack.')).toBeVisible()
})
