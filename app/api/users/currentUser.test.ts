import { expect, test } from 'vitest'
import { types } from 'sharetribe-flex-sdk'
import type { Data, Entities } from '../../domain/records/records.ts'
import { fetchMyFollowed } from './currentUser.ts'

test('a badge that was taken away goes, and what an answer leaves out stays', () => {
  const { transform, update } = fetchMyFollowed(null)
  const answerOf = (profile: Data) => ({
    data: [{ id: new types.UUID('rowan'), type: 'user', attributes: { profile } }],
  })
  const users = [
    { displayName: 'Rowan B', metadata: { username: 'rowan', verified: true } },
    { metadata: { username: 'rowan' } },
  ].reduce<Entities['users']>((now, profile) => update.users!(now, transform(answerOf(profile)).users), {})
  expect(users.rowan).toMatchObject({ displayName: 'Rowan B', metadata: { username: 'rowan' } })
  expect(users.rowan?.metadata).not.toHaveProperty('verified')
})
