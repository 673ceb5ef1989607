import { expect, test } from 'vitest'
import { enter, follow, untouched } from './formValues.ts'

const stored = { name: 'Iris', home: { street: '1 Old Lane', town: 'Leeds', phone: '' } }

test('what is stored later fills what nobody touched, inside of a record, too', () => {
  const typed = enter(untouched(stored), 'home.phone', '0113')
  const later = { name: 'Iris Benet', home: { street: '2 New Lane', town: 'York', phone: '999' } }
  expect(follow(typed, later).values).toEqual({ ...later, home: { ...later.home, phone: '0113' } })
})

test('what was taken out of a record stays out, and the rest of it follows', () => {
  const typed = enter(untouched(stored), 'home', { street: '77 No', phone: '' })
  const { values } = follow(typed, { ...stored, home: { ...stored.home, phone: '999' } })
  expect(values.home).toStrictEqual({ street: '77 No', phone: '999' })
})

test('once all that was entered is stored, its fields follow again', () => {
  const saved = { ...stored, name: 'Iris Benet' }
  const form = follow(enter(untouched(stored), 'name', saved.name), saved)
  expect(follow(form, stored).values).toEqual(stored)
})

test('no part of an address that is stored later joins one that was entered', () => {
  const typed = enter(untouched({ home: { phone: '' } }), 'home', { phone: '', address: '77 No' })
  const later = { home: { phone: '999', address: '2 New Lane, York', street1: '2 New Lane', city: 'York' } }
  expect(follow<object>(typed, later).values).toStrictEqual({ home: { phone: '999', address: '77 No' } })
})

test('what others add to a list or take out of it happens to the entered one, too', () => {
  const typed = enter(untouched({ extras: ['a', 'b'] }), 'extras', ['b', 'mine'])
  expect(follow(typed, { extras: ['a', 'c'] }).values).toEqual({ extras: ['mine', 'c'] })
})
