import { afterEach, expect, test, vi } from 'vitest'
import type { LocalFile } from '../device/media/filePart'
import { sendSmall } from './sendSmall.ts'

const { sizes, shrinking, forgotten } = vi.hoisted(() => ({
  sizes: {
    large: 3_000_000,
    lost: 3_000_000,
    refused: 3_000_000,
    little: 90_000,
    film: 9_000_000,
    dense: 500_000,
  } as Record<string, number>,
  shrinking: [] as { uri: string; end: () => void }[],
  forgotten: [] as string[],
}))
vi.mock('../device/media/shrink', () => ({
  sizeOf: async ({ uri }: LocalFile) => sizes[uri] ?? 600_000,
  async shrink(photo: LocalFile) {
    await new Promise<void>(end => shrinking.push({ uri: photo.uri, end }))
    if (photo.uri === 'lost') throw new Error('It cannot be read')
    return { ...photo, uri: `small ${photo.uri}` }
  },
  forget: ({ uri }: LocalFile) => forgotten.push(uri),
}))

afterEach(() => {
  vi.useRealTimers()
  shrinking.length = forgotten.length = 0
})
const file = (uri: string) => ({ uri, fileName: uri, contentType: uri === 'film' ? 'video/mp4' : 'image/jpeg' })

test('photos are made smaller one after another, each while those before are on their way', async () => {
  const sent: string[] = []
  const send = ({ uri }: LocalFile) => {
    sent.push(uri)
    return uri === 'small refused' ? Promise.reject(new Error('refused')) : Promise.resolve(uri)
  }
  const ends = Promise.allSettled(
    ['large', 'lost', 'little', 'film', 'dense', 'refused'].map(uri => sendSmall(file(uri), send)),
  )
  for (const [place, uri] of ['large', 'lost', 'dense', 'refused'].entries()) {
    await vi.waitFor(() => expect(shrinking.at(-1)).toMatchObject({ uri }))
    expect(shrinking).toHaveLength(place + 1)
    shrinking.at(-1)!.end()
  }
  expect((await ends).filter(({ status }) => status === 'rejected')).toHaveLength(1)
  expect(sent).toEqual(['small large', 'lost', 'little', 'film', 'dense', 'small refused'])
  expect(forgotten).toEqual(['small large', 'small dense', 'small refused'])
})

test('a photo for which the phone takes too long goes as it is, and its smaller copy stays nowhere', async () => {
  vi.useFakeTimers()
  const sent = sendSmall(file('large'), async ({ uri }) => uri)
  await vi.waitFor(() => expect(shrinking).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await sent).toBe('large')
  shrinking[0]!.end()
  await vi.waitFor(() => expect(forgotten).toEqual(['small large']))
})
