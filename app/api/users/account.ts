import { getIsUnusedUsernameDiscourse, postFollowUser, resetFollowBadge, updateUsername } from '../backendOperations.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

/** Our own backend answers these without records. */
const ask = (call: Call): QueryConfig<unknown> => ({ call, transform: answer => answer, update: {} })
const change = (call: Call): QueryConfig<unknown> => ({ ...ask(call), changesMyUser: true })

export const isUsernameFree = (username: string) => ask(() => getIsUnusedUsernameDiscourse({ username }))
export const changeUsername = (username: string, token: Token | null) =>
  change(() => updateUsername({ username }, token))
/** Follows, or no longer. */
export const toggleFollow = (followedId: string, token: Token | null) =>
  change(() => postFollowUser({ followedId }, token))
export const clearFollowBadge = (followedId: string, token: Token | null) =>
  change(() => resetFollowBadge({ followedId }, token))
