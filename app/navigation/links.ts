import { showAlert } from '../device/alert'
import { longLinkOf } from '../device/links/shortLinks'
import { parseJson } from '../domain/parseJson.ts'
import { isPlainObject, type Plain } from '../domain/records/merge.ts'
import { t } from '../i18n/t.ts'
import { settings } from '../settings.ts'
import { takeParams } from './params.ts'
import type { RouteName, RouteTarget } from './routes.ts'
import { fromHere, navigate, whenReady } from './service.ts'
import { isRoute, wayOf } from './ways.ts'

interface Link {
  readonly url?: string | null
}

/** Whatever links and notifications ask for passes here: of their params, a screen gets those that it knows. */
const to = (screenNavigation: RouteName, params: Plain = {}): RouteTarget => ({
  screenNavigation,
  navigationParams: takeParams(wayOf(screenNavigation).route, params),
})

/** By the first segment of the path; the segments after it are the params. */
const pages = new Map<string, (params: string[], query: Plain) => RouteTarget>([
  ['l', params => to('Listing', { screen: 'Listing', params: { listingId: params.at(-1) } })],
  [
    'live',
    (params, { type }) => to(type === 'preview' ? 'LiveSessionWaiting' : 'LiveSession', { liveId: params.at(-1) }),
  ],
  ['lives', () => to('Live')],
  ['u', ([userId]) => to('ProfileModal', { userId })],
  ['shop', ([username]) => to('ProfileModal', { username })],
  ['marketplace', (_, query) => to('SearchListingsResults', { searchFilters: query })],
  ['membership', () => to('Membership')],
])
if (settings.hasGallery) pages.set('components', ([section]) => to('Gallery', { section }))

/** The screen for a page of our own site; other sites have none. */
export function getLinkNavigationParams(link?: Link | null): RouteTarget | null {
  const place = link?.url ? placeOf(link.url) : null
  if (!place) return null
  const [key = '', ...params] = place.pathname
    .split('/')
    .filter(segment => segment && withoutWww(segment) !== withoutWww(place.host))
    .map(decode)
  return pages.get(key)?.(params, queryOf(place.search)) ?? null
}

const withoutWww = (host: string) => host.replace(/^www\./, '')

function placeOf(url: string): URL | null {
  const home = new URL(settings.webBaseUrl)
  try {
    const place = new URL(url.trim().replace(/^fernquill\.me:\/+/, `${home.origin}/`), home)
    return /^https?:$/.test(place.protocol) && withoutWww(place.host) === withoutWww(home.host) ? place : null
  } catch {
    return null
  }
}

function decode(segment: string) {
  try {
    return decodeURIComponent(segment)
  } catch {
    return segment
  }
}

function queryOf(search: string): Plain {
  const query = new URLSearchParams(search.split('?')[1])
  return Object.fromEntries(
    [...new Set(query.keys())].map(key => {
      const values = query.getAll(key)
      return [key, values.length > 1 ? values : values[0]]
    }),
  )
}

const sell = (params?: Plain) => to('Add', { screen: 'Create', params })

/** What notifications may ask for by a name of its own. */
const notified = new Map<unknown, (data: Plain) => RouteTarget | null>([
  ['Catalog', () => to('SearchListingsByText', { openCatalog: true })],
  ['SearchListingsResults', ({ url }) => getLinkNavigationParams({ url: textOf(url) })],
  ['Sell', () => sell()],
  ['MyListings', () => sell({ dontOpenCreateListingModalByDefault: true })],
  ['Wishlist', () => to('MyWishList')],
  ['DropOffMap', () => to('DropOffMap')],
  ['FAQ', () => to('FAQ')],
  ['EditUserInfo', () => to('EditUserInfo')],
  ['UserProfile', ({ userId }) => (textOf(userId) ? to('ProfileModal', { userId }) : null)],
])

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** The screen that a push or local notification asks for: none, or an empty target, when it names nothing we have. */
export function getNotificationNavigationParams(data: Plain = {}): Partial<RouteTarget> | null {
  const { screenNavigation, navigationParams, screen } = data
  if (screenNavigation) {
    const params = parseJson(textOf(navigationParams))
    return isRoute(screenNavigation) ? to(screenNavigation, isPlainObject(params) ? params : {}) : {}
  }
  const target = notified.get(screen)
  return target ? target(data) : {}
}

const open = ({ screenNavigation, navigationParams }: RouteTarget) => navigate(screenNavigation, navigationParams)

/** Opens the screen of a link. A short one is looked up first: whoever has gone elsewhere by then stays there. */
export async function followLink(url: string, openTarget = open) {
  const go = fromHere((link: Link | null) => {
    const target = getLinkNavigationParams(link)
    if (target) openTarget(target)
    else if (!link) whenReady(() => offerAnotherTry(() => followLink(url, openTarget)))
  })
  go(await longLinkOf(url))
}

const offerAnotherTry = (tryAgain: () => void) =>
  showAlert({
    title: t('screen:web:LinkNotOpened'),
    message: t('screen:web:NotLoadedHint'),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      { text: t('screen:form:TryAgain'), onPress: tryAgain },
    ],
  })

/** Follows the link of a card: one of our own leads to a screen, any other goes to `fallback`. */
export async function handleLinkAction(
  url: string | null | undefined,
  isDynamicLink = false,
  fallback?: (url: string) => unknown,
) {
  if (!url) return
  if (isDynamicLink) await followLink(url)
  else fallback?.(url)
}

export const getWebUrl = (path: string) => `${settings.webBaseUrl}${path}`.trim()

/** What the links service needs to make a short link to a page of ours. */
export const dynamicLinksDefaultParams = (path: string) => {
  const link = getWebUrl(path)
  return {
    link,
    domainUriPrefix: settings.shortLinkDomain,
    otherPlatform: { fallbackUrl: link },
    navigation: { forcedRedirectEnabled: true },
    android: { fallbackUrl: link, packageName: 'com.fernquill.app.fernquill' },
    ios: { fallbackUrl: link, bundleId: 'com.Fernquill.app.Fernquill' },
  }
}
