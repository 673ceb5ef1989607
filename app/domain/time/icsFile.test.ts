import { expect, test } from 'vitest'
import { icsFile } from './icsFile.ts'

test('a calendar file keeps to its lines and signs, whatever a host calls a show', () => {
  const startsAt = Date.parse('2027-01-03T01:00:00Z')
  const title = 'Live Reminder: Hoyas, ferns; \\o/ and\n🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴'
  const event = { id: 'live_x', title, location: 'by holly on Fernquill', startsAt, endsAt: startsAt + 7_200_000 }
  const file = icsFile(event, startsAt - 1000)
  const lines = file.split('\r\n')
  expect(Math.max(...lines.map(line => new TextEncoder().encode(line).length))).toBeLessThanOrEqual(75)
  const unfolded = file.replaceAll('\r\n ', '').split('\r\n')
  expect(unfolded).toContain('DTSTART:20270103T010000Z')
  expect(unfolded).toContain('DTEND:20270103T030000Z')
  expect(unfolded).toContain(
    String.raw`SUMMARY:Live Reminder: Hoyas\, ferns\; \\o/ and 🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴🌱🌿🪴`,
  )
})
