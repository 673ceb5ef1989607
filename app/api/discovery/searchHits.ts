/*
 * Checks the hits of a search answer against a shape and turns them into listings and users,
 * through the same field helpers that marketplace answers take. Data runs from hitsOf through
 * authorOf and the helpers into chosen, which filters the listings by id and age. Authors are
 * gathered before that, so users can hold the author of a listing that was left out.
 */
import type { Hit } from '../../domain/discovery/suggestions.ts'
import type { User } from '../../domain/records/records.ts'
import { list, needed, record, text, trusted } from '../../domain/shape.ts'
import { attributeFields, authorFields, photoFields, stockFields } from '../listings/listingRecord.ts'
import { chosen, type Listed } from '../listings/listings.ts'
import { shapes } from '../shapes.ts'

/** A listing as the search service keeps it. */
export interface SearchHit extends Pick<Hit, '_highlightResult'> {
  readonly id: string
  readonly attributes?: Parameters<typeof attributeFields>[0]
  readonly author?: { readonly id: string; readonly profile?: Partial<User>; readonly profileImage?: string | null }
  readonly currentStock?: { readonly quantity: number }
  readonly images?: readonly { readonly url: string; readonly width?: number; readonly height?: number }[]
}

const hitShape = record<SearchHit>({
  id: needed(text),
  attributes: shapes.listing,
  author: record<NonNullable<SearchHit['author']>>({
    id: needed(text),
    // The user shape looks for the profile one level down, so the bare profile is wrapped for it
    // and taken out again.
    profile: value => shapes.user({ profile: value })?.profile,
    profileImage: text,
  }),
  currentStock: trusted(),
  images: trusted(),
  _highlightResult: trusted(),
})

/**
 * The picture and the ids come after the profile and so win over its fields of the same name. An
 * empty or null profileImage leaves the profile's own picture.
 */
const authorOf = ({ author }: SearchHit): User | undefined =>
  author && {
    ...author.profile,
    ...(author.profileImage && { profilePicture: author.profileImage }),
    _id: author.id,
    id: author.id,
  }

/** An answer of the search service. */
export interface Found {
  readonly hits?: readonly SearchHit[]
}
export const hitsOf = ({ hits }: Found) => list(hitShape)(hits) ?? []

/** Makes of a search answer the same records that the marketplace's lists give. */
export function transformAlgoliaEntities(
  answer: Found,
  excludedIds?: readonly string[],
  newerThan?: Date | string | number | null,
): Listed {
  const users: Record<string, User> = {}
  // Photos are passed on as an excerpt: one photo gives isGalleryPartial true, an empty images
  // array gives false.
  const listings = hitsOf(answer).map(hit => {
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
