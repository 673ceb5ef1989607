import { expect, test } from 'vitest'
import { photoFor } from './photoSize.ts'

const file = (url: string, width: number, height: number) => ({ url, width, height })
const photo = {
  ...file('default', 750, 940),
  sizes: [file('small', 250, 320), file('xlarge', 1900, 2400), file('large', 820, 1024)],
}

test.each([
  ['the smallest that fills the box', photo, 780, 1000, 'large'],
  ['the largest, where none does', photo, 4000, 3000, 'xlarge'],
  ['the only one that a card knows', file('default', 750, 940), 4000, 3000, 'default'],
  ['one without a size', { url: 'plain' }, 780, 1000, 'plain'],
])('%s', (_, image, width, height, url) => expect(photoFor(image, { width, height })).toBe(url))
