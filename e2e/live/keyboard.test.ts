import { expect, test } from '../app.ts'
import { openAsBuyer, watching } from './show.ts'

test('the room stays where it is while somebody goes by keyboard through a sheet that is half below its edge', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('moss')
  // Nothing opens by itself over somebody who has all that they need.
  await openAsBuyer(page, control, 'show-on-air', 'moss')
  const wayOut = page.getByRole('button', { name: 'Leave the show', includeHidden: true })
  const before = await wayOut.boundingBox()
  await watching(page).press('Enter')
  const audience = page.getByRole('dialog', { name: 'Who is watching' })
  for (const name of ['View more', 'holly', 'moss']) {
    await page.keyboard.press('Tab')
    await expect(audience.getByRole('button', { name })).toBeFocused()
  }
  expect(await wayOut.boundingBox()).toEqual(before)
  await page.keyboard.press('Escape')
  await expect(watching(page)).toBeFocused()
})
