import { comeBack, expect, test } from '../app.ts'
import { listenIn, present } from './seenAndHeard.ts'
import {
  addPlant,
  arrivals,
  auctionRuns,
  broadcasts,
  finishShow,
  hasLeft,
  hostAway,
  openShow,
  part,
  pin,
  practiceMark,
  seeInStore,
  startAuction,
} from './show.ts'

test('a practice past the start of its show reaches no viewer and changes nothing of it', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const [iris, moss] = [await beside('iris'), await beside('moss')]
  await Promise.all([host, iris, moss].map(listenIn))
  await Promise.all([openShow(iris, control, 'show-on-air'), openShow(moss, control, 'show-on-air')])
  await openShow(host, control, 'show-on-air', 'practice')
  await expect(practiceMark(host)).toBeVisible()
  // The others see the clip that stands in for the host, and hear nobody.
  await present([host, 1, 0], [iris, 1, 0], [moss, 1, 0])

  await addPlant(host, { name: 'Alocasia Zebrina', dollars: 15 })
  await expect(part(host, 'On screen')).toContainText('Alocasia Zebrina')
  await pin(host, 'Philodendron Verrucosum', 'Auctions')
  await startAuction(host)
  await auctionRuns(host)
  await expect(part(moss, 'On screen')).toContainText('Hoyas Krohniana')

  await comeBack(moss)
  await seeInStore(moss, 'Alocasia Zebrina')
  await expect(part(moss, 'On screen')).toContainText('Hoyas Krohniana')
  await finishShow(host)
  await hasLeft(host)
  await expect(hostAway(moss)).toHaveCount(0)
  expect(await control.requests('*heart-beat')).toEqual([])
  expect(await broadcasts(control, 'show-on-air')).toEqual([])
  expect((await arrivals(control, 'show-on-air')).toSorted()).toEqual(['iris', 'moss'])
})
