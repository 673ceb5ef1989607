import { expect, test } from 'vitest'
import { type ImagesData, photosOf, primaryOf, shownPhotos, withoutPhoto, withPhotos } from './photoSet.ts'

const picked = (...uris: string[]) => uris.map(uri => ({ uri, fileName: uri, contentType: 'image/jpeg' }))
const stored = [
  { imageId: 'a', url: 'https://host/a' },
  { imageId: 'b', url: 'https://host/b' },
]
const form: ImagesData = { ...photosOf(stored), photosToAdd: picked('1', '2') }
const idsOf = (photos: ImagesData) => shownPhotos(photos, stored).map(({ id }) => id)

test('photos that the listing keeps come before new ones, also where it has lost one meanwhile', () => {
  expect(shownPhotos(form, stored.slice(1)).map(({ uri }) => uri)).toEqual([undefined, 'https://host/b', '1', '2'])
})

test.each([
  ['those that fit', ['3', '4', '5'], 6, ['a', 'b', '1', '2', '3', '4']],
  ['none where there is no room', ['3'], 3, ['a', 'b', '1', '2']],
  ['only those that are not there', ['2', '3', '3'], 9, ['a', 'b', '1', '2', '3']],
])('of the picked photos it takes %s', (_, uris, most, ids) => {
  expect(idsOf(withPhotos(form, picked(...uris), most))).toEqual(ids)
})

test('the same photo stays the primary one whichever other goes; if it goes itself, the first one is', () => {
  const ids = idsOf(form)
  for (const primary of ids)
    for (const [place, gone] of ids.entries()) {
      const left = withoutPhoto(form, place)
      expect(idsOf(left)).toEqual(ids.toSpliced(place, 1))
      expect(primaryOf(left, primary)).toBe(gone === primary ? idsOf(left)[0] : primary)
    }
})

test('a photo that the form has sent itself stays the file that it is there', () => {
  const [photo] = picked('1')
  expect(photosOf(stored, { b: photo! })).toEqual({ selectedPhotos: ['a'], photosToAdd: [photo] })
})
