import { findSortOption } from '../../app/domain/listings/filters.ts'
import { imageAddress } from '../marketplace/images.ts'
import { sortBy } from '../marketplace/search.ts'
import { type Around, displayNameOf } from '../marketplace/userResource.ts'
import type { Listing } from '../records.ts'
import { highlight, startsOne, wordsOf } from './words.ts'

const isOnSale = ({ state, deleted, publicData: { isPrivate, type } }: Listing) =>
  state === 'published' && !deleted && !isPrivate && (type === 'sell' || type === 'auction')

/** The earlier the places where the words stand, the lower; without one of them the listing is no match. */
const distanceOf = ({ title, publicData, metadata }: Listing, typed: readonly string[]) => {
  const seller = wordsOf(metadata.sellerUsername)
  const places = [
    wordsOf(publicData.genus),
    wordsOf(`${publicData.species} ${publicData.tradeName}`),
    seller,
    wordsOf(title),
  ]
  const found = typed.map(start => places.findIndex(words => startsOne(words, start)))
  if (found.includes(-1)) return undefined
  // The app takes the seller of the first hit for the one who was meant, if the name begins alike.
  const isAmbiguous = !found.includes(2) && typed.some(start => startsOne(seller, start))
  return found.reduce((sum, place) => sum + place, isAmbiguous ? 0.5 : 0)
}

const hitOf = (listing: Listing, typed: readonly string[], { services: { store }, origin }: Around) => {
  const { id, title, price, geolocation, createdAt, publicData, metadata, stock } = listing
  const author = store.get('users', listing.authorId)
  const pictureOf = (imageId = '') => {
    const image = store.get('images', imageId)
    return image && { url: imageAddress(image, origin), width: image.width, height: image.height }
  }
  return {
    objectID: id,
    id,
    attributes: { title, price, geolocation, createdAt, publicData, metadata },
    ...(author && {
      author: {
        id: author.id,
        profile: { displayName: displayNameOf(author), metadata: author.metadata },
        profileImage: pictureOf(author.imageId)?.url,
      },
    }),
    ...(stock !== undefined && { currentStock: { quantity: stock } }),
    images: listing.imageIds.flatMap(imageId => pictureOf(imageId) ?? []),
    _highlightResult: {
      attributes: {
        publicData: { genus: highlight(publicData.genus, typed), species: highlight(publicData.species, typed) },
      },
      author: { profile: { metadata: { username: highlight(author?.metadata.username, typed) } } },
    },
  }
}

const search = (sort: string, isByMatch: boolean) => (typed: readonly string[], around: Around) =>
  around.services.store
    .all('listings')
    .filter(isOnSale)
    .toSorted(sortBy(sort))
    .flatMap(listing => {
      const distance = distanceOf(listing, typed)
      return distance === undefined ? [] : [{ listing, distance }]
    })
    .toSorted((a, b) => (isByMatch ? a.distance - b.distance : 0))
    .map(({ listing }) => hitOf(listing, typed, around))

/** Among equal matches, and as long as nothing is typed, what many look at comes first. */
export const bestListings = search(findSortOption('trending'), true)
export const newestListings = search('createdAt', false)
