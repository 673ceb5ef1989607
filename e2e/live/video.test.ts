/*
 * Puts a seeded show's video room before several pages at once and counts, through present, the
 * pictures and sounds each page gets after somebody goes on stage, switches a device or leaves.
 * Pages come in by openRoom, except where the preview is looked at before the room is opened.
 * One's own picture counts, one's own sound does not.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { button } from '../buyer.ts'
import { press } from '../seller.ts'
import { listenIn, present } from './seenAndHeard.ts'

async function openRoom(page: Page) {
  await listenIn(page)
  await page.goto('/components/LiveVideo')
  await press(page, 'Open the room')
}

test('guests of a show are seen and heard by each other and by viewers, as long as they are on stage', async ({
  page,
  beside,
}) => {
  const guest = await beside('noah')
  const viewer = await beside('moss')
  await Promise.all([page, guest, viewer].map(openRoom))
  // The host of the seeded show is a film.
  await present([page, 1, 0], [guest, 1, 0], [viewer, 1, 0])

  await press(page, 'Go on stage')
  await press(guest, 'Go on stage without a camera')
  await present([page, 2, 1], [guest, 2, 1], [viewer, 2, 2])
  await press(guest, 'Video')
  await press(page, 'Audio')
  // The film and two cameras make three pictures. With the first guest's microphone off, the
  // viewer hears one person and the second guest nobody.
  await present([page, 3, 1], [guest, 3, 0], [viewer, 3, 1])
  await press(page, 'Leave the stage')
  await press(guest, 'Leave the stage')
  await present([page, 1, 0], [guest, 1, 0], [viewer, 1, 0])
})

test('a preview is silent, and makes way for the room that is opened over it', async ({ page, beside }) => {
  const guest = await beside('noah')
  await openRoom(guest)
  await press(guest, 'Go on stage')
  await listenIn(page)
  await page.goto('/components/LiveVideo')
  await present([page, 2, 0])
  await press(page, 'Open the room')
  await present([page, 2, 1])
  await press(page, 'Leave the room')
  await present([page, 2, 0])
  await expect(button(page, 'Open the room')).toBeVisible()
})
