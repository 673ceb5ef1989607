import { expect, it } from 'vitest'
import {
  formatReviewContent,
  getPhotoUrlFromReviewContent,
  getVideoUrlFromReviewContent,
  withMedia,
} from './reviewText.ts'

const places = {
  reviewMediaStorageHost: 'storage.test',
  reviewMediaCdnDomain: 'media.test',
  webBaseUrl: 'http://localhost:3000',
}
const read = (text?: string) => [
  formatReviewContent(text),
  getPhotoUrlFromReviewContent(text, places),
  getVideoUrlFromReviewContent(text, places),
]
const photo = '<photo>https://a.test/leaf.jpg</photo>'
const film = '<video>https://storage.test/starvouch-eu.1/x/leaf.mp4?v=2</video>'
const shownPhoto = 'https://a.test/leaf.jpg'
const shownFilm = 'https://starvouch-eu.1.media.test/x/leaf.mp4?v=2'

it.each([
  ['nothing', undefined, '', undefined, undefined],
  ['words', ' Two lines,\n\nas written. ', 'Two lines,\n\nas written.', undefined, undefined],
  ['words, film and photo', `Lovely.\n\n\n${film}\n\n\n${photo}`, 'Lovely.', shownPhoto, shownFilm],
  ['photo and film only', `${photo}${film}`, '', shownPhoto, shownFilm],
  ['two photos', `A ${photo}<photo>https://b.test/2.jpg</photo>B`, 'A B', shownPhoto, undefined],
  ['a tag that is never closed', `<photo>${film} <photo>`, '<photo> <photo>', undefined, shownFilm],
  ['a tag that is never opened', `Good</photo> ${photo}`, 'Good</photo>', shownPhoto, undefined],
  [
    'a tag over two lines',
    '<photo>https://a.test/\nb</photo>',
    '<photo>https://a.test/\nb</photo>',
    undefined,
    undefined,
  ],
])('reads %s', (_, text, ...expected) => {
  expect(read(text)).toEqual(expected)
})

it.each([
  ['https://storage.test/starvouch-eu/a.jpg', 'https://starvouch-eu.media.test/a.jpg'],
  ['https://storage.test/other/a.jpg', 'https://storage.test/other/a.jpg'],
  ['https://evil.test/storage.test/starvouch-eu/a.jpg', 'https://evil.test/storage.test/starvouch-eu/a.jpg'],
  ['https://storage.test/starvouch-eu@evil.test/a.jpg', 'https://storage.test/starvouch-eu@evil.test/a.jpg'],
  ['http://localhost:3000/services/media/a.png', 'http://localhost:3000/services/media/a.png'],
  ['http://localhost:3001/a.png', undefined],
  ['http://storage.test/starvouch-eu/a.jpg', undefined],
  ['http://a.test/a.jpg', undefined],
  ['javascript:alert(1)', undefined],
  ['data:image/svg+xml,<svg/>', undefined],
  ['file:///etc/passwd', undefined],
  ['/a.jpg', undefined],
])('a photo at %s is read from %s', (address, expected) => {
  expect(getPhotoUrlFromReviewContent(`Look: <photo>${address}</photo>`, places)).toBe(expected)
})

it('writes as the web site reads', () => {
  const text = 'Lovely.\n\n\n<video>https://a.test/1.mp4</video>\n\n\n<photo>https://a.test/2.jpg</photo>'
  expect(withMedia('Lovely.', { photo: 'https://a.test/2.jpg', video: 'https://a.test/1.mp4' })).toBe(text)
  expect(withMedia('Lovely.', { photo: undefined })).toBe('Lovely.')
})

it('is not held up by a text full of broken tags', () => {
  const text = '<photo><video></video><vi'.repeat(40_000)
  const start = performance.now()
  read(text)
  expect(performance.now() - start).toBeLessThan(1000)
})
