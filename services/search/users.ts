import { imageAddress } from '../marketplace/images.ts'
import type { Around } from '../marketplace/userResource.ts'
import { highlight } from './words.ts'

/** People by their usernames. */
export const users = (typed: readonly string[], { services: { store }, origin }: Around) =>
  store
    .all('users')
    .map(({ id, metadata, imageId = '' }) => {
      const image = store.get('images', imageId)
      return {
        objectID: id,
        id,
        username: String(metadata.username),
        profileImage: image && imageAddress(image, origin),
        _highlightResult: { username: highlight(metadata.username, typed) },
      }
    })
    .filter(({ _highlightResult }) => typed.length === 0 || _highlightResult.username.matchLevel === 'full')
    .toSorted((a, b) => (a.username < b.username ? -1 : 1))
