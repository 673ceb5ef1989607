import { comeBack, expect, test } from '../app.ts'
import { addPlant, broadcasts, openShow, part, pin, startAuction } from './show.ts'

test('a practice past the start of its show reaches no viewer and changes nothing of it', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const moss = await beside('moss')
  await openShow(moss, control, 'show-on-air')
  await openShow(host, control, 'show-on-air', 'practice')
  await expect(part(host, 'Show')).toContainText('Practice')

  await addPlant(host, { name: 'Alocasia Zebrina', dollars: 15 })
  await expect(part(host, 'On screen')).toContainText('Alocasia Zebrina')
  await pin(host, 'Philodendron Verrucosum')
  await startAuction(host)
  await expect(part(host, 'On screen')).toContainText('auction runs')
  await expect(part(moss, 'On screen')).toContainText('Hoyas Krohniana')

  await comeBack(moss)
  await expect(part(moss, 'Plants')).toContainText('Alocasia Zebrina')
  await expect(part(moss, 'On screen')).toContainText('Hoyas Krohniana')
  await host.getByRole('button', { name: 'Finish the show' }).click()
  await expect(part(host, 'Show')).toHaveCount(0)
  await expect(part(moss, 'Show')).toContainText('On air')
  expect(await control.requests('*heart-beat')).toEqual([])
  expect(await broadcasts(control, 'show-on-air')).toEqual([])
})
