import { expect, test } from './app.ts'

test('notifications of the feed come back after a start, and a log-out ends them', async ({
  page,
  signedInAs,
  control,
}) => {
  const scheduled = () =>
    page.evaluate(() => {
      const all: { id: string }[] = JSON.parse(localStorage.getItem('fernquill:notifications') ?? '[]')
      return all.map(({ id }) => id)
    })
  await signedInAs('iris')
  await page.evaluate(() => {
    const feed = [11, 13].map((hour, index) => ({
      id: `favorite_genuses_${index}`,
      title: 'New Hoyas available!',
      data: { screenNavigation: 'MyFeed', hour },
    }))
    localStorage.setItem('GENUSES_ALERTS_KEY', JSON.stringify(feed))
  })
  await page.goto('/')
  await expect.poll(scheduled).toEqual(['favorite_genuses_0', 'favorite_genuses_1'])
  await expect(page.getByRole('tab', { name: 'My Feed' })).toHaveAttribute('aria-selected', 'true')

  // The start may still be reading the record.
  await control.fail({ path: '/services/marketplace/v1/api/current_user/show', status: 403, times: 9 })
  await page.evaluate(() =>
    window.dispatchEvent(new CustomEvent('fernquill:push', { detail: { kind: 'shown', notification: {} } })),
  )
  await expect.poll(scheduled).toEqual([])
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
  expect(await scheduled()).toEqual([])
})
