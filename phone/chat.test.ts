import { copyFileSync, rmSync } from 'node:fs'
import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

const photo = new URL('../app/assets/favicon.png', import.meta.url)

test.for<[what: string, isCleared: boolean, sent: RegExp]>([
  ['with a photo from the camera', false, /^It came like this\n\nhttp\S+\.png$/],
  ['without a photo that the phone has cleared away', true, /^It came like this$/],
])('a message goes out %s', async ([, isCleared, sent], { openPhone, control }) => {
  const taken = new URL(`../.data/phone/taken-${isAndroid}-${isCleared}.png`, import.meta.url)
  copyFileSync(photo, taken)
  const txId = (await control.names()).orders['order-purchased']
  const iris = openPhone({ photo: taken.href, storage: await sessionOf('iris') })
  await iris.sees('My Feed')
  iris.opens('Messenger', { txId })
  await iris.sees('Could you add a heat pack?')
  await iris.type('Your message...', 'It came like this')
  // A phone takes it as the most: the field would never grow.
  const field = [...iris.phone.views.shown()].find(({ props }) => props.placeholder === 'Your message...')
  expect(field).not.toHaveProperty('props.numberOfLines')
  await iris.press('Add photos')
  await iris.press('Take a photo')
  await iris.sees('Send the photo with your message ?')
  if (isCleared) rmSync(taken)
  await iris.press('Confirm')
  if (isCleared) await iris.press('Send without it')
  const said = async () => (await control.data('messages')).filter(({ orderId }) => orderId === txId).at(-1)?.content
  await expect.poll(said).toMatch(sent)
})
