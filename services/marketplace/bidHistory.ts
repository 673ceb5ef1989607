import type { User } from '../records.ts'
import { displayNameOf } from './userResource.ts'

/** A bid as everybody sees it. */
export const bidEntry = (user: User, amount: number, date: string, type?: 'auto') => ({
  amount,
  date,
  ...(type && { type }),
  bidder: {
    id: user.id,
    profile: { displayName: displayNameOf(user), metadata: { username: user.metadata.username } },
  },
})
