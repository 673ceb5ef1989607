import type { ListingNews } from '../domain/mergeListings.ts'
import type { Listing, ListingImage, User } from '../domain/records.ts'
import { processJsonApiEntity, type Included, type Resource } from './normalise.ts'
import { userRecord } from './userRecord.ts'

/* oxlint-disable typescript/no-explicit-any -- answers come in here, untyped */

type Fields = Partial<Listing>

/** Fields of something that the answer carried; null says that there is none, undefined that nobody asked. */
const given = (value: any, fields: (value: any) => Fields): Fields =>
  value === undefined ? {} : fields(value ?? undefined)

/** What the marketplace and the search service call the attributes of a listing. */
export const attributeFields = (attributes: Readonly<Record<string, any>>): Fields => ({
  ...given(attributes.title, title => ({ name: title, title })),
  ...given(attributes.price, price => ({ price, amount: price?.amount })),
  ...given(attributes.description, description => ({ description })),
  ...given(attributes.createdAt, time => ({ createdAt: time && new Date(time) })),
  ...given(attributes.state, state => ({ state, isClosed: state === 'closed' })),
  ...given(attributes.deleted, deleted => ({ deleted })),
  ...given(attributes.geolocation, place => ({ location: [place?.lng, place?.lat] })),
  ...given(attributes.publicData, (publicData = {}) => ({ publicData })),
  ...given(attributes.metadata, (metadata = {}) => ({ metadata })),
  ...given(attributes.protectedData, protectedData => ({ protectedData })),
  ...given(attributes.privateData, privateData => ({ privateData })),
})

export const stockFields = (stock?: { readonly quantity: number }): Fields =>
  stock ? { currentStock: { quantity: stock.quantity }, isSoldOut: stock.quantity === 0 } : {}

/** What a listing repeats of its seller, so that a card needs only the listing. */
export const authorFields = ({ displayName, metadata, profilePicture }: User): Fields => ({
  ...(displayName !== undefined && { authorDisplayName: displayName }),
  ...(profilePicture && { authorProfileImage: profilePicture }),
  ...given(metadata, (metadata = {}) => ({
    authorUserName: metadata.username,
    authorIsVerified: Boolean(metadata.verified),
    authorIsStarter: Boolean(metadata.starter),
    authorIsIntl: Boolean(metadata.international),
  })),
})

/** Where photos were asked for but none came, there is none: only a first photo leaves the rest open. */
export const photoFields = (images: readonly ListingImage[], isExcerpt: boolean): Fields => ({
  images,
  isGalleryPartial: isExcerpt && images.length > 0,
})

/** The variants that keep a photo's shape. */
const scaled = ['scaled-small', 'scaled-medium', 'scaled-large', 'scaled-xlarge']

const imageOf = (imageId: string, included: Included): ListingImage => {
  const variants = included.image?.[imageId]?.variants ?? {}
  const { url, width, height } = variants.default ?? {}
  const sizes = scaled.flatMap(name => variants[name] ?? []).map(({ url, width, height }) => ({ url, width, height }))
  return { imageId, url, width, height, ...(sizes.length > 0 && { sizes }) }
}

/** One listing of an answer, with only the fields that the answer carried. */
export function getListingMapped(listing: Resource, included: Included, isExcerpt = false): ListingNews {
  const { id, relationships, ...attributes } = processJsonApiEntity(listing)
  const { author: authorId, currentStock, images } = relationships
  const author = included.user?.[authorId]
  return {
    _id: id,
    id: { uuid: id },
    ...attributeFields(attributes),
    ...stockFields(included.stock?.[currentStock] as { quantity: number } | undefined),
    ...(authorId && { authorId }),
    ...(author && authorFields(userRecord(author, included))),
    ...(images &&
      photoFields(
        images.map((imageId: string) => imageOf(imageId, included)),
        isExcerpt,
      )),
  }
}
