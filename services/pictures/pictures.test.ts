// @vitest-environment node
import { expect, test } from 'vitest'
import { plantPicture } from './plant.ts'
import { portraitPicture } from './portrait.ts'
import { scenePicture } from './scene.ts'

// Each row gives a size and two drawings that must differ. The names 'constructor' and 'toString'
// exist on every object, so they show that a lookup does not mistake them for entries. 'ficus' has
// no entry either, so that row compares two plants of the same fallback genus.
test.each([
  ['a monstera', [800, 1000], () => plantPicture('monstera', '1'), () => plantPicture('monstera', '2')],
  ['a trailing hoya', [800, 1000], () => plantPicture('hoyas', '1'), () => plantPicture('hoyas', '2')],
  ['a climber', [800, 1000], () => plantPicture('rhaphidophora', '1'), () => plantPicture('rhaphidophora', '2')],
  ['a plant of no known genus', [800, 1000], () => plantPicture('constructor', '1'), () => plantPicture('ficus', '1')],
  ['a scene', [1200, 800], () => scenePicture('greenhouse'), () => scenePicture('greenhouse-2')],
  ['a scene of any name', [1200, 800], () => scenePicture(''), () => scenePicture('toString')],
  ['a poster', [900, 1200], () => scenePicture('poster-window'), () => scenePicture('poster-hoyas')],
  ['a portrait', [400, 400], () => portraitPicture('iris'), () => portraitPicture('fern')],
])('draws %s: its size, always the same, unlike the next', (_, [width, height], draw, drawAnother) => {
  const picture = draw()
  // In a PNG the width stands at byte 16 and the height at byte 20, after the signature and the
  // length and name of the first chunk.
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([width, height])
  expect(draw().equals(picture)).toBe(true)
  expect(drawAnother().equals(picture)).toBe(false)
})
