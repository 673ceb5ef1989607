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
  ownMedia: ['https://a.test/us'],
}
const read = (text?: string) => [
  formatReviewContent(text, places),
  getPhotoUrlFromReviewContent(text, places),
  getVideoUrlFromReviewContent(text, places),
]
const photo = '<photo>https://a.test/us/leaf.jpg</photo>'
const film = '<video>https://storage.test/starvouch-eu.1/x/leaf.mp4?v=2</video>'
const shownPhoto = 'https://a.test/us/leaf.jpg'
const shownFilm = 'https://starvouch-eu.1.media.test/x/leaf.mp4?v=2'

it.each([
  ['nothing', undefined, '', undefined, undefined],
  ['words', ' Two lines,\n\nas written. ', 'Two lines,\n\nas written.', undefined, undefined],
  ['words, film and photo', `Lovely.\n\n\n${film}\n\n\n${photo}`, 'Lovely.', shownPhoto, shownFilm],
  ['photo and film only', `${photo}${film}`, '', shownPhoto, shownFilm],
  ['two photos', `A ${photo}<photo>https://a.test/us/2.jpg</photo>B`, 'A B', shownPhoto, undefined],
  [
    'what lies elsewhere',
    `Look: <photo>https://b.test/1.jpg</photo><video>//b.test</video>${photo}`,
    'Look: https://b.test/1.jpg//b.test',
    undefined,
    undefined,
  ],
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
