import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import type { Listing, ListingImage, User } from '../../domain/records/records.ts'
import { processJsonApiEntity } from '../normalise.ts'
import type { Included, Resource } from '../resources.ts'
import { userRecord } from '../users/userRecord.ts'

type Fields = Partial<Listing>

/** What the marketplace and the search service call the attributes of a listing; undefined says that it has none. */
export const attributeFields = (told: Resource<'listing'>['attributes'] = {}): Fields => ({
  ...('title' in told && { name: told.title, title: told.title }),
  ...('price' in told && { price: told.price, amount: told.price?.amount }),
  ...('description' in told && { description: told.description }),
  ...('createdAt' in told && { createdAt: told.createdAt ? new Date(told.createdAt) : undefined }),
  ...('state' in told && { state: told.state, isClosed: told.state === 'closed' }),
  ...('deleted' in told && { deleted: told.deleted }),
  ...('geolocation' in told && { location: [told.geolocation?.lng, told.geolocation?.lat] }),
  ...('publicData' in told && { publicData: told.publicData ?? {} }),
  ...('metadata' in told && { metadata: told.metadata ?? {} }),
  ...('protectedData' in told && { protectedData: told.protectedData }),
  ...('privateData' in told && { privateData: told.privateData }),
})

export const stockFields = ({ quantity }: { readonly quantity?: number } = {}): Fields =>
  quantity === undefined ? {} : { currentStock: { quantity }, isSoldOut: quantity === 0 }

/** What a listing repeats of its seller, so that a card needs only the listing. */
export const authorFields = ({ displayName, metadata, profilePicture }: User): Fields => ({
  ...(displayName !== undefined && { authorDisplayName: displayName }),
  ...(profilePicture && { authorProfileImage: profilePicture }),
  ...(metadata && {
    authorUserName: metadata.username,
    authorIsVerified: Boolean(metadata.verified),
    authorIsStarter: Boolean(metadata.starter),
    authorIsIntl: Boolean(metadata.international),
  }),
})

/** Where photos were asked for but none came, there is none: only a first photo leaves the rest open. */
export const photoFields = (images: readonly ListingImage[], isExcerpt: boolean): Fields => ({
  images,
  isGalleryPartial: isExcerpt && images.length > 0,
})

/** The variants that keep a photo's shape. */
const scaled = ['scaled-small', 'scaled-medium', 'scaled-large', 'scaled-xlarge']

const imageOf = (imageId: string, { image }: Included): ListingImage => {
  const variants = image?.[imageId]?.variants ?? {}
  const { url, width, height } = variants.default ?? {}
  const sizes = scaled.flatMap(name => variants[name] ?? [])
  return { imageId, url, width, height, ...(sizes.length > 0 && { sizes }) }
}

/** One listing of an answer, with only the fields that the answer carried. */
export function getListingMapped(listing: Resource<'listing'>, included: Included, isExcerpt = false): ListingNews {
  const entity = processJsonApiEntity(listing)
  const { author: authorId = '', currentStock = '', images } = entity.relationships
  const author = included.user?.[authorId]
  return {
    _id: entity.id,
    id: { uuid: entity.id },
    ...attributeFields(entity),
    ...stockFields(included.stock?.[currentStock]),
    ...(authorId && { authorId }),
    ...(author && authorFields(userRecord(author, included))),
    ...(images &&
      photoFields(
        images.map(imageId => imageOf(imageId, included)),
        isExcerpt,
      )),
  }
}
