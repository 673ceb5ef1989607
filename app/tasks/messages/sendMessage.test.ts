import { beforeEach, expect, test } from 'vitest'
import { testServer } from '../../../services/testServer.ts'
import { pointTo } from '../testApp.ts'
import { openChat } from './testChat.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

const leaf = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
const photo = (fileName: string) => ({
  uri: `data:image/png;base64,${leaf}`,
  fileName,
  contentType: 'image/png',
})

test('a message goes with all its photos or not at all; another try uploads only what is missing', async () => {
  const { send, ended, arrived, shown, services } = await openChat(server.url)
  await services.fail({ path: '*auto/upload', skip: 1, status: 400 })
  send('look', { photos: [photo('a.png'), photo('b.png')] })
  const [failed] = await ended()
  expect(failed?.photos.filter(({ address }) => address)).toHaveLength(1)
  expect(await arrived()).toEqual([])
  send('look', failed)
  expect(await ended()).toEqual([])
  expect(await services.requests('*auto/upload')).toHaveLength(3)
  const [{ content } = { content: '' }] = await arrived()
  expect(content).toMatch(/^look\n\nhttp\S+\.png\n\nhttp\S+\.png$/)
  expect(
    shown()
      .slice(0, 3)
      .map(({ text, image }) => text || image),
  ).toEqual(['look', ...content.split('\n\n').slice(1).reverse()])
})

test('a photo that this device has cleared away is asked for again, and the words can go without it', async () => {
  const { send, ended, arrived } = await openChat(server.url)
  send('look', { photos: [photo('a.png'), { ...photo('b.png'), uri: 'blob:gone' }] })
  const [failed] = await ended()
  expect(failed).toMatchObject({ lacksPhotos: true, photos: [{ fileName: 'a.png' }] })
  expect(await arrived()).toEqual([])
  send('look', { ...failed, photos: [], lacksPhotos: false })
  expect(await ended()).toEqual([])
  expect((await arrived()).map(({ content }) => content)).toEqual(['look'])
})
