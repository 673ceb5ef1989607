import { expect } from 'vitest'
import { recordOf, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

test('a photo from the library becomes the picture of one’s profile', async ({ openPhone }) => {
  const iris = openPhone({ photo, storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
  const picture = async () => (await recordOf('iris')).imageId
  const before = await picture()
  await iris.press('Edit')
  await iris.press('Choose from library')
  await expect.poll(picture).not.toBe(before)
})

test('a camera that may not be used says so', async ({ openPhone }) => {
  const iris = openPhone({ denies: ['camera'], storage: await sessionOf('iris'), link: 'fernquill.me://shop/iris' })
  await iris.press('Edit')
  await iris.press('Take a photo')
  await iris.sees('camera')
})
