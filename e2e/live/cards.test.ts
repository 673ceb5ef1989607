/*
 * Browser tests of how shows appear outside of themselves: as cards on a profile, as reminders and
 * a calendar entry, and as replays. Each test puts shows and failures in place through `control`,
 * acts on the page as a visitor would, and waits for the page to follow. `scheduled` and `playing`
 * are handed to `page.evaluate` and run inside the browser, so they can use nothing of this module
 * but what they define themselves.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { comeBack, expect, test } from '../app.ts'
import { press } from '../seller.ts'
import { hasEntered, onlyWatch } from './show.ts'

/**
 * Matches the beginning of a button's name, so whatever the card adds after the given text does no
 * harm. The text becomes part of a pattern unescaped: a bracket or question mark in a title would
 * not stand for itself.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) })

test('a profile shows the shows of its person, and comes back to them from that of another host', async ({
  page,
  signedInAs,
  control,
}) => {
  await control.put('listing', {
    author: 'basil',
    title: 'Ferns for dark rooms',
    cover: 'poster-window-live',
    publicData: { type: 'live', liveDate: '+26h' },
  })
  // It goes on for longer than most, while another one never began.
  await control.put('listing', { publicData: { liveDate: '-90m' } }, 'show-on-air')
  // Has the same starting time as the show on air, 90 minutes ago, and is not finished either.
  // Only the show on air may appear, so the date alone does not decide.
  const missed = { type: 'live', isFinished: false, liveDate: '-90m' }
  await control.put('listing', { author: 'holly', title: 'Missed evening', publicData: missed })
  // Basil's name gets onto holly's profile by this review, which gives the test a way from one
  // host to the other.
  await control.put('review', { author: 'basil', subject: 'holly', rating: 5, content: 'A fair swap.' })
  await signedInAs('iris')
  await page.goto('/shop/holly')
  const onAir = card(page, 'LIVE, Rare aroids from the greenhouse')
  const basils = card(page, 'Ferns for dark rooms, By basil')
  await expect(onAir).toBeVisible()
  // An absence is confirmed at once on a page that is still empty. It says something only because
  // the card of the show on air was waited for before.
  await expect(card(page, 'Missed evening')).toHaveCount(0)

  await page
    .getByRole('button', { name: /^Basil/ })
    .last()
    .click()
  await expect(basils).toBeVisible()
  await expect(onAir).toHaveCount(0)
  await page.goBack()
  await expect(onAir).toBeVisible()
  await expect(basils).toHaveCount(0)

  // The host goes off the air while somebody looks at the page.
  const { shows } = await control.names()
  // Here the show is addressed by its id, while the change further up used its key.
  await control.put('listing', { publicData: { isFinished: true } }, shows['show-on-air'])
  await comeBack(page)
  await expect(onAir).toHaveCount(0)
})

test('the picture of a host on air leads into the show', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await page.goto('/shop/holly')
  await page.getByRole('button', { name: 'Holly P' }).click()
  await onlyWatch(page)
  await hasEntered(page)
})

/**
 * Ids of the stored reminders, in their stored order. Before anything was stored the key is
 * missing, which reads as an empty list.
 */
const scheduled = () =>
  (JSON.parse(localStorage.getItem('fernquill:notifications') ?? '[]') as { id: string }[]).map(({ id }) => id)

test('somebody is reminded of a show, and has it in their calendar', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  await page.goto('/shop/holly')
  await press(page, 'Notify Me: Monstera night')
  const { shows } = await control.names()
  const id = shows['show-coming']
  // One show leaves two reminders, a day and an hour ahead, each with the show's id in its own.
  // The poll is needed because they may be stored some time after the press.
  await expect.poll(() => page.evaluate(scheduled)).toEqual([`live_24h_${id}`, `live_1h_${id}`])
  await expect(page.getByRole('alertdialog', { name: "You're set! We'll notify you" })).toBeVisible()

  // Listens before the press and is awaited after it; a download that began sooner than the
  // listening would be missed.
  const saved = page.waitForEvent('download')
  await press(page, 'Add to my calendar')
  const download = await saved
  expect(download.suggestedFilename()).toBe('Live Reminder Monstera night.ics')
  // Calendar files break long lines with a line end and a space. Joining them again keeps the
  // comparison independent of where a break falls.
  const event = (await readFile(await download.path(), 'utf8')).replaceAll('\r\n ', '')
  expect(event).toContain('SUMMARY:Live Reminder: Monstera night\r\nLOCATION:by holly on Fernquill')

  const isSet = page.getByRole('button', { name: 'Reminder set: Monstera night' })
  await expect(isSet).toBeVisible()
  await page.reload()
  await expect(isSet).toBeVisible()

  // No reminder comes before a show that begins in two minutes, and nobody is told that one does.
  await press(page, 'Notify Me: Five small plants for small windows')
  const answer = page.getByRole('alertdialog', { name: 'A reminder would come too late' })
  await answer.getByRole('button', { name: 'Close' }).click()
  // Still the two reminders of the first show.
  expect(await page.evaluate(scheduled)).toHaveLength(2)
})

/** The address of the film that plays over the whole screen, and how many play at all. */
const playing = () => {
  const films = [...document.querySelectorAll('video')].filter(({ paused }) => !paused)
  const wide = films.find(film => film === document.fullscreenElement)
  // Keeps the last part of the path with its query and drops the fragment:
  // `media/film.mp4?second#t=5` gives `film.mp4?second`. Without a film on the whole screen the
  // first entry is undefined.
  return [wide?.src.split('/').at(-1)?.replace(/#.*/, ''), films.length]
}

test('a replay that does not come says so, and plays once it can be had', async ({ page, control }) => {
  // Fails so many times that another attempt of the player meets the same answer, until `mend`
  // below.
  await control.fail({ path: '*/film.mp4*', status: 503, times: 99 })
  await page.goto('/components/ShowCards')
  const play = page.getByRole('button', { name: 'Play Monstera night' }).first()
  await play.click()
  await page.getByRole('alertdialog', { name: 'An error has occured' }).getByRole('button').click()
  await control.mend()
  await play.click()
  await expect.poll(() => page.evaluate(playing)).toEqual(['film.mp4', 1])
})

test('a replay goes from film to film and round again, and on where it was left', async ({ page }) => {
  await page.goto('/components/ShowCards')
  const play = page.getByRole('button', { name: 'Play Monstera night' })
  await play.first().click()
  // Asks for exactly one playing film as well, so the one before must have stopped when the next
  // takes over.
  const sees = (film: string) => expect.poll(() => page.evaluate(playing)).toEqual([film, 1])
  await sees('film.mp4')
  await sees('film.mp4?second')
  await sees('film.mp4')
  await sees('film.mp4?second')
  await page.evaluate(() => document.exitFullscreen())
  await expect.poll(() => page.evaluate(playing)).toEqual([undefined, 0])
  await play.first().click()
  await sees('film.mp4?second')
})
