import { expect, test } from 'vitest'
import { equalAuthorInfo, equalImages, listingsEqual } from './equality.ts'
import { getAuthorInfo } from './listingAuthor.ts'

const a = { _id: 'a', amount: 1 }
const b = { _id: 'b', amount: 2 }

test.each([
  [[a, b], [{ ...b }, { ...a }], true],
  [[a], [{ ...a, amount: 5 }], false],
  [[a], [a, b], false],
  [[a, b], [a], false],
  [[], [], false],
  [undefined, undefined, false],
])('%j and then %j is the same list: %s', (shown, next, isEqual) => expect(listingsEqual(shown, next)).toBe(isEqual))

test('a photo that was replaced by another is seen, also without ids', () => {
  expect(equalImages([{ imageId: '1', url: 'x' }], [{ imageId: '1', url: 'y' }])).toBe(true)
  expect(equalImages([{ imageId: '1' }], [{ imageId: '2' }])).toBe(false)
  expect(equalImages([{ url: 'x' }], [{ url: 'y' }])).toBe(false)
})

test('a seller who won a badge is drawn anew', () => {
  const seller = (verified: boolean) =>
    getAuthorInfo({ authorId: 'rowan' }, { createdAt: new Date(0), metadata: { verified } })
  expect(equalAuthorInfo(seller(true), seller(true))).toBe(true)
  expect(equalAuthorInfo(seller(false), seller(true))).toBe(false)
})
