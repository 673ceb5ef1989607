import { expect, test } from '../app.ts'

test('a long description is folded, a short one is not', async ({ page, control }) => {
  const { listings } = await control.names()
  await page.goto(`/l/${listings['pink-princess']}`)
  const end = page.getByText('Message me for photos of the roots.')
  const height = async () => (await end.boundingBox())!.height
  await page.getByRole('button', { name: 'View more' }).click()
  const whole = await height()
  await page.getByRole('button', { name: 'See less' }).click()
  expect(await height()).toBeLessThan(whole / 2)

  await page.goto(`/l/${listings['single']}`)
  await expect(page.getByText('The only one I have')).toBeVisible()
  await expect(page.getByRole('button', { name: 'View more' })).toHaveCount(0)
})

test('the pin stands on the middle of the map', async ({ page }) => {
  await page.goto('/components/Address')
  await page.getByRole('button', { name: 'Open the map' }).click()
  const map = page.getByRole('img', { name: 'Location 45.5231, -122.6765' })
  // At once: the map may still be sliding in.
  const off = await map.evaluate(element => {
    const around = element.getBoundingClientRect()
    const pin = [...element.parentElement!.querySelectorAll('svg')].at(-1)!.getBoundingClientRect()
    return [pin.x + pin.width / 2 - around.x - around.width / 2, pin.bottom - around.y - around.height / 2]
  })
  expect(Math.max(...off.map(Math.abs))).toBeLessThan(1)
})
