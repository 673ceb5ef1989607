import type { Data } from '../../app/domain/records/records.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { toDocument } from '../marketplace/document.ts'
import { saveUser } from '../marketplace/keep.ts'
import { pageOf, readParams } from '../marketplace/params.ts'
import { filterBy, sortBy } from '../marketplace/search.ts'
import { userResource } from '../marketplace/userResource.ts'
import { caller, get, post } from './operation.ts'

const idsOf = (value: unknown) => (Array.isArray(value) ? (value as string[]) : [])
const followedId = ({ body }: Call) => String((body as { followedId?: unknown } | undefined)?.followedId)

export const followRoutes = [
  get('my-followed-users', call => {
    const params = readParams(call.query)
    const users = idsOf(caller(call).publicData.followed)
      .flatMap(id => call.services.store.get('users', id) ?? [])
      .filter(filterBy(params))
    const { items, meta } = pageOf(params.sort ? users.toSorted(sortBy(params.sort)) : users, params)
    return toDocument(
      items.map(user => userResource(user, call)),
      params,
      meta,
    )
  }),

  /** The same request follows and unfollows; both sides' lists change together. */
  post('follow-user', call => {
    const user = caller(call)
    const { store } = call.services
    const other = store.get('users', followedId(call))
    if (!other) throw new Refusal(404, 'user-not-found')
    if (other.id === user.id) throw invalid('followedId: somebody else.')

    const isFollowed = idsOf(user.publicData.followed).includes(other.id)
    const changed = (list: unknown, id: string) =>
      isFollowed ? idsOf(list).filter(one => one !== id) : [...new Set([...idsOf(list), id])]
    store.together(() => {
      const followed = changed(user.publicData.followed, other.id)
      const followers = changed(other.publicData.followers, user.id)
      saveUser(store, { ...user, publicData: { ...user.publicData, followed } })
      saveUser(store, { ...other, publicData: { ...other.publicData, followers } })
    })
    return {}
  }),

  post('reset-follow-badge', call => {
    const user = caller(call)
    const { [followedId(call)]: _, ...badgesByUsers } = (user.metadata.badgesByUsers ?? {}) as Data
    saveUser(call.services.store, { ...user, metadata: { ...user.metadata, badgesByUsers } })
    return {}
  }),
]
