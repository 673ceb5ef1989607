import { toDocument } from '../marketplace/document.ts'
import { pageOf, readParams } from '../marketplace/params.ts'
import { filterBy, sortBy } from '../marketplace/search.ts'
import { userResource } from '../marketplace/userResource.ts'
import { caller, get } from './operation.ts'

export const followRoutes = [
  get('my-followed-users', call => {
    const { followed } = caller(call).publicData
    const params = readParams(call.query)
    const users = (Array.isArray(followed) ? followed : [])
      .flatMap((id: string) => call.services.store.get('users', id) ?? [])
      .filter(filterBy(params))
    const { items, meta } = pageOf(params.sort ? users.toSorted(sortBy(params.sort)) : users, params)
    return toDocument(
      items.map(user => userResource(user, call)),
      params,
      meta,
    )
  }),
]
