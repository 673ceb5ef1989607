import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { button } from '../buyer.ts'
import { listenIn, pictures, voices } from './seenAndHeard.ts'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const isPresent = async (page: Page, seen: number, heard: number) => {
  await expect.poll(() => pictures(page)).toBe(seen)
  await expect.poll(() => voices(page)).toBe(heard)
}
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
  for (const one of [page, guest, viewer]) await openRoom(one)
  // The host of the seeded show is a film.
  for (const one of [page, guest, viewer]) await isPresent(one, 1, 0)

  await press(page, 'Go on stage')
  await press(guest, 'Go on stage without a camera')
  await isPresent(viewer, 2, 2)
  await isPresent(page, 2, 1)
  await isPresent(guest, 2, 1)
  await press(guest, 'Video')
  for (const one of [page, guest, viewer]) await expect.poll(() => pictures(one)).toBe(3)

  await press(page, 'Audio')
  await isPresent(viewer, 3, 1)
  await press(page, 'Leave the stage')
  await press(guest, 'Leave the stage')
  for (const one of [page, guest, viewer]) await isPresent(one, 1, 0)
})

test('a preview is silent, and makes way for the room that is opened over it', async ({ page, beside }) => {
  const guest = await beside('noah')
  await openRoom(guest)
  await press(guest, 'Go on stage')
  await listenIn(page)
  await page.goto('/components/LiveVideo')
  await isPresent(page, 2, 0)
  await press(page, 'Open the room')
  await isPresent(page, 2, 1)
  await press(page, 'Leave the room')
  await isPresent(page, 2, 0)
  await expect(button(page, 'Open the room')).toBeVisible()
})
