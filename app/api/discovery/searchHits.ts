import type { User } from '../../domain/records/records.ts'
import { attributeFields, authorFields, photoFields, stockFields } from '../listings/listingRecord.ts'
import { chosen, type Listed } from '../listings/listings.ts'

/** A listing as the search service keeps it. */
export interface SearchHit {
  readonly id: string
  readonly attributes?: Parameters<typeof attributeFields>[0]
  readonly author?: { readonly id: string; readonly profile?: Partial<User>; readonly profileImage?: string | null }
  readonly currentStock?: { readonly quantity: number }
  readonly images?: readonly { readonly url: string; readonly width?: number; readonly height?: number }[]
}

const authorOf = ({ author }: SearchHit): User | undefined =>
  author && {
    ...author.profile,
    ...(author.profileImage && { profilePicture: author.profileImage }),
    _id: author.id,
    id: author.id,
  }

export interface Found {
  readonly hits?: readonly SearchHit[]
}

/** Makes of a search answer the same records that the marketplace's lists give. */
export function transformAlgoliaEntities(
  { hits = [] }: Found,
  excludedIds?: readonly string[],
  newerThan?: Date | string | number | null,
): Listed {
  const users: Record<string, User> = {}
  const listings = hits.map(hit => {
    const author = authorOf(hit)
    if (author) users[author._id] = author
    return {
      _id: hit.id,
      id: { uuid: hit.id },
      ...attributeFields(hit.attributes),
      ...stockFields(hit.currentStock),
      ...(author && { authorId: author._id, ...authorFields(author) }),
      ...(hit.images && photoFields(hit.images, true)),
    }
  })
  return { ...chosen(listings, excludedIds, newerThan), users }
}
