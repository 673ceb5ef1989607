/*
 * Works the photo field of the selling form by keyboard and follows which photo is the primary one
 * as photos are added and removed.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { choosePhotos } from '../photos.ts'

const photos = (page: Page) => page.getByRole('radiogroup', { name: 'Primary photo' }).first()
/**
 * The menu is opened inside `choosePhotos`, which gets the names and the way to reach the library.
 */
const pick = (page: Page, ...names: string[]) =>
  choosePhotos(page, names, async () => {
    await photos(page).getByRole('button', { name: 'Add a photo' }).press('Enter')
    await page.getByRole('button', { name: 'Choose from library' }).press('Enter')
  })

test('photos by keyboard: chosen, framed and taken away; of too many the first are taken', async ({ page }) => {
  await page.goto('/components/SellingFields')
  const shown = photos(page).getByRole('radio')
  await pick(page, 'front', 'back')
  await expect(shown).toHaveCount(4)
  await photos(page).getByRole('radio', { name: 'Photo 4 of 4' }).press('Enter')
  // The numbers shift on removal, so the image source is kept to recognise the photo.
  const fourth = await shown.nth(3).locator('img').getAttribute('src')

  // What stands before it goes: the same photo stays framed.
  await photos(page).getByRole('button', { name: 'Remove photo 1 of 4' }).press('Enter')
  const primary = photos(page).getByRole('radio', { checked: true })
  await expect(primary).toHaveAccessibleName('Photo 3 of 3, primary photo')
  await expect(primary.locator('img')).toHaveAttribute('src', fourth!)

  // Three photos and seven more would make ten; nine are kept and the button for adding goes.
  await pick(page, '1', '2', '3', '4', '5', '6', '7')
  await expect(shown).toHaveCount(9)
  await expect(photos(page).getByRole('button', { name: 'Add a photo' })).toHaveCount(0)
  // Photo 3 is the primary one. Once it is removed, the first takes its place.
  await photos(page).getByRole('button', { name: 'Remove photo 3 of 9' }).press('Enter')
  await expect(primary).toHaveAccessibleName('Photo 1 of 8, primary photo')
})
