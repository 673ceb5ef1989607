import { expect, test } from 'vitest'
import { slugOf } from './slug.ts'

test.each([
  ['Alocasia zebrina', 'alocasia-zebrina'],
  ["Philodendron 'Pink Princess'", 'philodendron-pink-princess'],
  ['  Hoya - Kerrii ', 'hoya-kerrii'],
  ['Anthurium × Bøgeå', 'anthurium-x-bogea'],
])('%s has the slug %s', (name, slug) => expect(slugOf(name)).toBe(slug))
