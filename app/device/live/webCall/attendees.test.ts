/*
 * Checks that a number stays with the key that had it first, in whatever order the keys are
 * listed, and that entries which describe nobody are left out.
 */
import { expect, test } from 'vitest'
import { readAttendees } from './attendees.ts'

const host = { uid: 1, isBroadcaster: true }
const claim = { uid: 1, isBroadcaster: false }
/**
 * Feeds in the states one by one, each with the result of the one before, and gives whoever holds
 * number 1 at the end.
 */
const hostAfter = (...states: Parameters<typeof readAttendees>[0][]) =>
  states.reduce((before, state) => readAttendees(state, before), readAttendees({})).get(1)

test('a stranger who claims the number of the host does not take their place', () => {
  const known = { theirs: [host] }
  expect(hostAfter(known, { theirs: [host], strange: [claim] })).toMatchObject(host)
  expect(hostAfter(known, { strange: [claim], theirs: [host] })).toMatchObject(host)
  // After a lost connection the host comes by another key.
  expect(hostAfter(known, { next: [{ ...host, isDark: true }] })).toMatchObject({ isDark: true })
  expect(hostAfter({ strange: [null, { uid: 'one' }] })).toBeUndefined()
})
