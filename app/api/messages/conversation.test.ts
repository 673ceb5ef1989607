import { expect, test } from 'vitest'
import { settings } from '../../settings.ts'
import { messageItems } from './conversation.ts'

const [place] = settings.ownMedia
const one = `${place}/a%20leaf.jpg`
const two = `${place}/b.png`

test.each<[string, ...(readonly [image: string | undefined, text: string])[]]>([
  ['Is it rooted?', [undefined, 'Is it rooted?']],
  [`\n\n${one}\n\n${two}`, [two, ''], [one, '']],
  [`Look:\n\n${one} ${two}`, [undefined, 'Look:'], [two, ''], [one, '']],
  ['See https://fernquill.test/l/1', [undefined, 'See https://fernquill.test/l/1']],
  ['https://tracker.test/b.png', [undefined, 'https://tracker.test/b.png']],
  ['  ', [undefined, '']],
])('from its end on, the chat shows “%s” as words and photos', (content, ...shown) => {
  const items = messageItems({ id: 'm1', content, relationships: {} }, {})
  expect(items.map(({ image, text }) => [image, text])).toEqual(shown)
  expect(new Set(items.map(({ _id }) => _id)).size).toBe(items.length)
})
