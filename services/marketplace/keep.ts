import type { Listing, User } from '../records.ts'
import type { Store } from '../store.ts'

/** Saves a listing with the fields that search relies on, which nobody else may decide. */
export const saveListing = (store: Store, listing: Listing) => {
  const hasStock = (listing.stock ?? 0) > 0
  const { username, verified, starter, international } = store.get('users', listing.authorId)?.metadata ?? {}
  return store.save('listings', {
    ...listing,
    publicData: { ...listing.publicData, inStock: hasStock, hasStock, hasStockInt: hasStock ? 1 : 0 },
    metadata: { ...listing.metadata, sellerUsername: username, verified, starter, international },
  })
}

/** Saves a user; what listings show of their seller follows, and those of a closed account go. */
export const saveUser = (store: Store, user: User) => {
  const before = store.get('users', user.id)
  const saved = store.save('users', user)
  const isOther = before?.closed !== saved.closed || JSON.stringify(before?.metadata) !== JSON.stringify(saved.metadata)
  if (before && isOther)
    for (const listing of store.all('listings'))
      if (listing.authorId === user.id)
        saveListing(store, { ...listing, deleted: listing.deleted || saved.closed !== undefined })
  return saved
}
