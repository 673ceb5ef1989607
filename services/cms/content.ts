import type { Data } from '../../app/domain/records/records.ts'
import { json } from '../http/answer.ts'
import { invalid } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import type { Kind } from '../records.ts'

/** Stored content names its pictures and its own pages; answers carry whole addresses. */
const withAddresses = (value: unknown, origin: string): unknown => {
  if (Array.isArray(value)) return value.map(inner => withAddresses(inner, origin))
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => {
      if (key === 'cover' && typeof inner === 'string')
        return [key, mediaOf(`${origin}/services/cms/media/${inner}.png`)]
      if (key === 'link' && typeof inner === 'string' && inner.startsWith('/')) return [key, origin + inner]
      return [key, withAddresses(inner, origin)]
    }),
  )
}
const mediaOf = (url: string) => ({ data: { attributes: { url } } })

const entry = ({ id, ...attributes }: { id: string }, { origin }: Call) => ({
  id,
  attributes: withAddresses(attributes, origin),
})

const single = (name: string) =>
  route('GET', `/services/cms/api/${name}`, call => {
    const found = call.services.store.get('settings', name)
    return json({ data: found ? entry(found, call) : null, meta: {} })
  })

/** `filters[a][b][$eq]=x`: the field b of a is x; any element of a list counts. */
const equals = (record: unknown, path: readonly string[], wanted: string): boolean => {
  if (Array.isArray(record)) return record.some(inner => equals(inner, path, wanted))
  const [name, ...rest] = path
  if (name === undefined) return String(record) === wanted
  return equals((record as Data | null | undefined)?.[name], rest, wanted)
}

const collection = (name: string, kind: Kind) =>
  route('GET', `/services/cms/api/${name}`, call => {
    const filters = Object.entries(call.query).flatMap(([key, wanted]) => {
      const path = /^filters\[(.+)\]\[\$eq\]$/.exec(key)?.[1]?.split('][')
      return path ? [{ path, wanted }] : []
    })
    const data = call.services.store
      .all(kind)
      .map(record => entry(kind === 'pages' || kind === 'genuses' ? { slug: record.id, ...record } : record, call))
      .filter(({ attributes }) => filters.every(({ path, wanted }) => equals(attributes, path, wanted)))
    return json({ data, meta: { pagination: { page: 1, pageSize: 100, pageCount: 1, total: data.length } } })
  })

/** Sellers teach the shop species that it did not know. */
const addSpecies = route('POST', '/services/cms/api/genuses', ({ body, services: { store } }) => {
  const { genusName, genusSlug, speciesName, speciesSlug } = (body ?? {}) as Data
  const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''
  if (!isText(genusName) || !isText(genusSlug) || !isText(speciesName) || !isText(speciesSlug))
    throw invalid('Names and slugs of a genus and a species.')
  const genus = store.get('genuses', genusSlug) ?? { id: genusSlug, name: genusName, species: [] }
  const isKnown = genus.species.some(({ slug }) => slug === speciesSlug)
  const species = isKnown ? genus.species : [...genus.species, { slug: speciesSlug, name: speciesName }]
  const { id, ...attributes } = store.save('genuses', { ...genus, species })
  return json({ data: { id, attributes } })
})

export const contentRoutes = [
  single('mobile-home-page'),
  single('mobile-feed'),
  single('live-maintenance'),
  collection('mobile-maintenances', 'maintenances'),
  collection('mobile-updates', 'updates'),
  collection('pages', 'pages'),
  collection('genuses', 'genuses'),
  addSpecies,
]
