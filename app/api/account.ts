import { getIsUnusedUsernameDiscourse, postFollowUser, resetFollowBadge, updateUsername } from './backendOperations.ts'
import type { QueryConfig } from './query.ts'
import type { Token } from './tokenStore.ts'

/** Our own backend answers these without records. */
const ask = (url: QueryConfig<unknown>['url'], ...body: unknown[]): QueryConfig<unknown> => ({
  url,
  body,
  transform: answer => answer,
  update: {},
})

export const isUsernameFree = (username: string) => ask(getIsUnusedUsernameDiscourse, { username })
export const changeUsername = (username: string, token: Token | null) => ask(updateUsername, { username }, token)
/** Follows, or no longer. */
export const toggleFollow = (followedId: string, token: Token | null) => ask(postFollowUser, { followedId }, token)
export const clearFollowBadge = (followedId: string, token: Token | null) =>
  ask(resetFollowBadge, { followedId }, token)
