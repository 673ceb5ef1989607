import { expect, test } from '../app.ts'

test('from plant to plant and back: others of the seller, and similar ones', async ({ page, control }) => {
  const { listings } = await control.names()
  const heading = (name: string) => page.getByRole('heading', { name }).last()
  const plants = (name: string) => heading(name).locator('..').getByRole('button', { name: /\$/ })

  await page.goto(`/l/${listings.bare}`)
  await expect(plants('sage also sells')).toHaveCount(4)
  await expect(plants('Similar plants')).toHaveCount(6)
  const similar = plants('Similar plants').first()
  const title = (await similar.getAttribute('aria-label'))!.split(' 🌱')[0]!
  await similar.click()
  await expect(heading(title)).toBeVisible()
  const events = await page.evaluate(() => (globalThis as unknown as { fernquillEvents: unknown[] }).fernquillEvents)
  expect(events).toContainEqual(['usage', 'listing_pressOneSimilarListing', { listingId: expect.any(String) }])

  // What was found before is there at once, and stays when it cannot be looked up again.
  await control.fail({ path: '*listings/query', status: 500, times: 9 })
  await page.goBack()
  await expect(heading('Scindapsus Pictus')).toBeVisible()
  await expect(plants('Similar plants')).toHaveCount(6)
  await expect(plants('sage also sells')).toHaveCount(4)
})

test('a page without its rows is still a page', async ({ page, control }) => {
  await control.fail({ path: '*listings/query', status: 500, times: 9 })
  await page.goto(`/l/${(await control.names()).listings.bare}`)
  await expect(page.getByRole('heading', { name: 'Listed by' })).toBeAttached()
  for (const name of ['Similar plants', 'sage also sells']) {
    await expect(page.getByRole('heading', { name })).toHaveCount(0)
  }
  await expect(page.getByRole('heading', { name: 'Scindapsus Pictus' })).toBeVisible()
})
