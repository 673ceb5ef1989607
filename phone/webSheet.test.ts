import { expect } from 'vitest'
import { isAndroid, test } from './app.ts'

test('a page of the web opens in the sheet, leads on and back, and leaves mails to their app', async ({
  openPhone,
}) => {
  const somebody = openPhone()
  const { web, device, views } = somebody.phone
  await somebody.press('Profile')
  await somebody.press('News')
  await web.goTo()
  await somebody.sees('localhost')

  await web.goTo('http://127.0.0.1:3000/elsewhere')
  await somebody.sees('127.0.0.1')
  await somebody.press('Back')
  await somebody.sees('localhost')
  await web.goTo('mailto:rowan@fernquill.test')
  expect(device.outside).toEqual(['mailto:rowan@fernquill.test'])

  // Only there does the sheet scroll the whole page.
  web.say({ event: 'documentHeight', documentHeight: 2000 })
  const heights = () => [...views.shown()].map(({ props }) => props.height)
  if (isAndroid) await expect.poll(heights).toContain(1999)
})
