import { appVersion } from '../device/appInfo'
import { platformName } from '../device/platform'
import { plainData } from '../domain/plainData.ts'
import { slugOf } from '../domain/slug.ts'
import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { freshJson } from './freshJson.ts'
import { queryText } from './queryText.ts'

/** iOS takes no brackets in an address; elsewhere the content service gets them as they are. */
const encodeKey = platformName === 'ios' ? encodeURIComponent : (key: string) => key

async function read(type: string, query: Record<string, string> = {}): Promise<unknown> {
  const text = queryText(query, encodeKey)
  const response = await fetch(`${settings.cmsBaseUrl}/api/${type}${text && `?${text}`}`, { headers: freshJson })
  if (!response.ok) throw new Error(`The content service answered ${response.status} for ${type}`)
  return plainData(((await response.json()) as { data?: unknown } | null)?.data)
}
const fetchContent = (type: string, query?: Record<string, string>) => within(REQUEST_TIMEOUT, read(type, query))

/** One page of content; undefined when the service has none. */
export const fetchCmsSingleType = async <Page>(type: string, query?: Record<string, string>) =>
  ((await fetchContent(type, query)) as { attributes?: Page } | undefined)?.attributes

interface TextPage {
  readonly title?: string
  /** Markdown. */
  readonly content?: string
}
export const fetchCmsPage = async (slug: 'terms' | 'privacy') => {
  const pages = (await fetchContent('pages', { 'filters[slug][$eq]': slug })) as { attributes?: TextPage }[] | undefined
  return pages?.[0]?.attributes
}

/** The last notice for this version on this platform. */
const notice = (type: string) => async (): Promise<unknown> => {
  const notices = await fetchContent(type, {
    'filters[version][$eq]': appVersion,
    'filters[target][platform][$eq]': platformName,
  })
  return Array.isArray(notices) ? notices.at(-1) : undefined
}
export const fetchMobileMaintenance = notice('mobile-maintenances')
export const fetchMobileUpdate = notice('mobile-updates')

export const fetchLiveMaintenance = async () =>
  (await fetchCmsSingleType<{ isInMaintenance?: boolean }>('live-maintenance'))?.isInMaintenance ?? false

interface NamedSpecies {
  readonly slug: string
  readonly name: string
}
export const fetchCmsSpecies = async (genus: string) => {
  const genera = (await fetchContent('genuses', {
    'filters[slug][$eq]': slugOf(genus),
    'populate[species]': '*',
  })) as { attributes?: { species?: readonly NamedSpecies[] } }[] | undefined
  return genera?.[0]?.attributes?.species ?? []
}

/** Lets others choose a species that somebody has typed. */
export const addCmsSpecies = (genusName: string, speciesName: string) =>
  within(
    REQUEST_TIMEOUT,
    fetch(`${settings.cmsBaseUrl}/api/genuses`, {
      method: 'POST',
      headers: freshJson,
      body: JSON.stringify({
        genusName,
        genusSlug: slugOf(genusName),
        speciesName,
        speciesSlug: slugOf(speciesName),
      }),
    }),
  )
