import { expect } from 'vitest'
import { sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url).href

test('a message goes out with a photo from the camera', async ({ openPhone, control }) => {
  const txId = (await control.names()).orders['order-purchased']
  const iris = openPhone({ photo, storage: await sessionOf('iris') })
  await iris.sees('My Feed')
  iris.opens('Messenger', { txId })
  await iris.sees('Could you add a heat pack?')
  await iris.type('Your message...', 'It came like this')
  // A phone takes it as the most: the field would never grow.
  const field = [...iris.phone.views.shown()].find(({ props }) => props.placeholder === 'Your message...')
  expect(field).not.toHaveProperty('props.numberOfLines')
  await iris.press('Add photos')
  await iris.press('Take a photo')
  await iris.waits()
  await iris.press('Confirm')
  const said = async () => (await control.data('messages')).filter(({ orderId }) => orderId === txId).at(-1)?.content
  await expect.poll(said).toMatch(/^It came like this\n\nhttp\S+\.png$/)
})
