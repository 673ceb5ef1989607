import { notFound } from '../http/refusal.ts'
import type { Listing } from '../records.ts'
import { listingResource } from './listingResource.ts'
import { type Ask, query, show } from './operation.ts'
import { type Params, pageOf } from './params.ts'
import { filterBy, sortBy } from './search.ts'

const hasWords = (keywords = '') => {
  const words = keywords.toLowerCase().split(/\s+/).filter(Boolean)
  return ({ title, description, publicData: { genus, species, tradeName } }: Listing) => {
    if (words.length === 0) return true
    const content = [title, description, genus, species, tradeName].join(' ').toLowerCase()
    return words.every(word => content.includes(word))
  }
}

const chosen = (listings: readonly Listing[], params: Params) => {
  const ids = params.ids === undefined ? undefined : new Set(params.ids.split(','))
  const minStock = Number(params.minStock) || 0
  const fits = filterBy(params)
  const matches = hasWords(params.keywords)
  return listings.filter(
    listing =>
      listing.state === 'published' &&
      !listing.deleted &&
      (!ids || ids.has(listing.id)) &&
      (!params.authorId || listing.authorId === params.authorId) &&
      (minStock <= 0 || (listing.stock ?? 0) >= minStock) &&
      fits(listing) &&
      matches(listing),
  )
}

export const pageOfListings = (listings: readonly Listing[], ask: Ask, isOwn = false) => {
  const { items, meta } = pageOf(listings.toSorted(sortBy(ask.params.sort || undefined)), ask.params)
  return { resources: items.map(listing => listingResource(listing, ask, isOwn)), meta }
}

export const listingRoutes = [
  show('listings/show', ask => {
    const listing = ask.services.store.get('listings', ask.params.id ?? '')
    if (!listing || listing.deleted || listing.state === 'draft') throw notFound()
    return listingResource(listing, ask)
  }),

  query('listings/query', ask => pageOfListings(chosen(ask.services.store.all('listings'), ask.params), ask)),
]
