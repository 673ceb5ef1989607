import { idText } from '../codec.ts'
import { notFound } from '../http/refusal.ts'
import type { Show } from '../records.ts'
import type { Store } from '../store.ts'

export const newShow = (id: string): Show => ({
  id,
  plants: [],
  chat: [],
  bids: [],
  auctions: [],
  sales: [],
  mutedUsers: [],
  blockedUsers: [],
})

/** Nothing for an id that is no show's. */
export const findShow = (store: Store, liveId: unknown): Show | undefined => {
  const id = idText(liveId) ?? ''
  return store.get('listings', id)?.publicData.type === 'live' ? (store.get('shows', id) ?? newShow(id)) : undefined
}

export const getShow = (store: Store, liveId: unknown) => {
  const show = findShow(store, liveId)
  if (show) return show
  throw notFound()
}

export const hostOf = (store: Store, { id }: Show) => store.get('listings', id)?.authorId
