import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href
const film = new URL('../services/media/review.mp4', import.meta.url).href

test('a buyer shows the plant in a photo, and from an iPhone also in a film', async ({ openPhone, control }) => {
  const bookingId = (await control.names()).orders['order-completed']
  const iris = openPhone({ photo, film, storage: await sessionOf('iris') })
  await iris.sees('My Feed')
  iris.opens('AddReview', { bookingId })
  await iris.type('Describe your experience here', 'Well rooted')
  await iris.press('A photo of your plant • optional')
  await iris.press('Choose from library')
  await iris.sees('Remove the photo')
  await iris.press('Publish review')
  if (!isAndroid) {
    await iris.press('Start recording')
    await iris.happens('ExpoCamera', 'topOnCameraReady')
    await iris.press('Hold to record')
    await iris.sees('Retake video')
    await iris.press('Publish review')
  }
  await iris.sees('Thank you for submitting a review.')

  const { content = '' } = (await control.data('reviews')).find(({ orderId }) => orderId === bookingId)!
  const uploads = await control.data('uploads')
  const added = uploads.filter(({ id }) => content.includes(id)).map(({ type }) => type)
  expect(content).toMatch(/^Well rooted\n/)
  expect(added.toSorted()).toEqual(isAndroid ? ['image/png'] : ['image/png', 'video/mp4'])
})
