import { deepMerge } from '../../app/domain/records/merge.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import type { Listing } from '../records.ts'
import type { Services } from '../services.ts'

/** A show has one picture and no plant of its own. */
export const makeShow = (
  id: string,
  { cover = 'poster-live', ...values }: Data,
  { store, clock }: Services,
): Listing => {
  const { createdAt = clock.iso(), authorId = namedId('users', 'holly') } = values as Partial<Listing>
  const imageId = namedId('scene', String(cover))
  store.save('images', { id: imageId, drawing: ['scene', String(cover)], width: 900, height: 1200 })
  const show: Listing = {
    id,
    authorId,
    title: 'Live plant sale',
    state: 'published',
    deleted: false,
    createdAt,
    publicData: {
      isPrivate: false,
      rootsImages: [],
      closedAuction: false,
      closedAuctionInt: 0,
      publishOrRestockTimestamp: Date.parse(createdAt),
      type: 'live',
      isFinished: false,
      audience: 0,
      audienceMax: 0,
      moderators: {},
      canContainVulgarLanguage: false,
    },
    privateData: {},
    metadata: {},
    imageIds: [imageId],
    stock: 1,
  }
  return deepMerge(show, values)
}
