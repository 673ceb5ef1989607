/*
 * Saves new photos under one id and reads them back for a copy, once by an id that matches and
 * once by ids that do not.
 */
import { expect, test } from 'vitest'
import { initiaLImagesData } from '../../domain/photoSet.ts'
import { keepPhotos, readKeptPhotos } from './keptPhotos.ts'

const here = (name: string) => ({ uri: `data:,${name}`, fileName: name, contentType: 'image/png' })
const gone = { ...here('gone'), uri: 'blob:gone' }

test('a copy begins with the new photos of the listing saved last, as far as they are still there', async () => {
  const images = { selectedPhotos: ['stored'], photosToAdd: [gone, here('a'), here('b')] }
  await keepPhotos('form', { images, primaryPhoto: 'data:,b' }, initiaLImagesData)
  const untouched = { selectedPhotos: ['stored'], photosToAdd: [] }
  // The same object is passed as the current and the stored images and holds no new photos, so
  // this save returns early and what was kept for 'form' survives.
  await keepPhotos('hoya', { images: untouched }, untouched)
  expect(await readKeptPhotos(['hoya', 'form'])).toEqual({
    images: { selectedPhotos: [], photosToAdd: [here('a'), here('b')] },
    primaryPhoto: 'data:,b',
  })
  // The photos of another plant would mislead its buyers.
  expect(await readKeptPhotos(['monstera', undefined])).toMatchObject({ images: { photosToAdd: [] } })
})
