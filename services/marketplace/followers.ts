import type { Data } from '../../app/domain/records/records.ts'
import type { Store } from '../store.ts'
import { saveUser } from './keep.ts'

/** Whoever follows a seller sees at their picture how much is new. */
export const tellFollowers = (store: Store, sellerId: string) =>
  store.together(() => {
    for (const id of (store.get('users', sellerId)?.publicData.followers ?? []) as readonly string[]) {
      const follower = store.get('users', id)
      if (!follower) continue
      const badges = (follower.metadata.badgesByUsers ?? {}) as Data
      const badgesByUsers = { ...badges, [sellerId]: Number(badges[sellerId] ?? 0) + 1 }
      saveUser(store, { ...follower, metadata: { ...follower.metadata, badgesByUsers } })
    }
  })
