import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import equal from 'fast-deep-equal'
import { isOnAirBeside } from '../components/live/channel/comeTo.ts'
import { askFirst } from '../components/ui/sheets/askFirst.ts'
import { purchaseIdOf } from '../domain/buying/purchaseId.ts'
import { t } from '../i18n/t.ts'
import { isNavigator, type Route } from './params.ts'
import type { Handed, RouteName, RouteParams, RootStackParams } from './routes.ts'
import { isRoute, wayOf } from './ways.ts'

export const navigationRef = createNavigationContainerRef<RootStackParams>()

type Plain = Readonly<Record<string, unknown>>
/** Checked where one route is written out; a target that came from outside brings whatever it has. */
type ParamsFor<Name extends RouteName, Every = Name> = Name extends unknown
  ? [Every] extends [Name]
    ? RouteParams[Name]
    : Plain
  : never

/** These open on the very screen asked for; the others keep their first screen beneath it. */
const direct = new Set(['CreateListingStack', 'Listing', 'Booking'])
/** A second tap within this time means the first one. */
const moment = 500

let last: { name: string; params: unknown; at: number; from?: string } | undefined

/** Opens a route from anywhere, and comes back to it with the new params where it is already open. */
export function navigate<Name extends RouteName>(name: Name, params?: ParamsFor<Name>) {
  if (navigationRef.isReady() && isRoute(name)) open(name, params, isBuried)
}

/**
 * Opens what a link or a notification asks for. Nobody knows where it finds the person: a plant, a person or a search
 * closes none of what lies open, but the one in front, which takes the new params or gives way to a new screen. A chat
 * closes nothing at all, as somebody may be writing in another, and neither does a show: they may be its host.
 */
export function openOver(name: RouteName, params?: Plain, goBackIfSame = false) {
  if (!navigationRef.isReady() || !isRoute(name)) return
  const isRepeated = meansLastTap(name, params)
  const hasItsOwn = byId.includes(name)
  const isAnew = goBackIfSame && !hasItsOwn && !isRepeated && navigationRef.getCurrentRoute()?.name === name
  if (isAnew) goBackNavigation()
  const isInFront = (first: string, top?: Opened['routes'][number]) => top?.name === first && !top.state?.index
  const isOver = (first: string, { routes }: Opened) => isAnew || !isInFront(first, routes.at(-1))
  open(name, params, (first, from) => hasItsOwn || (stackable.includes(name) && isOver(first, from)))
}

type IsOneMore = (first: string, from: Opened) => boolean

const open = (name: RouteName, params: Plain | undefined, isOneMore: IsOneMore) =>
  name === 'LiveSession'
    ? stayOnAir(params?.liveId, () => openNow(name, params, isOneMore))
    : openNow(name, params, isOneMore)

/** A show takes the place of the one before: a host on air may have tapped on it by mistake. */
const stayOnAir = (liveId: unknown, go: () => void) =>
  isOnAirBeside(liveId) ? askFirst({ title: t('screen:live:LeaveOnAir') }, go) : go()

function openNow(name: RouteName, params: Plain | undefined, isOneMore: IsOneMore) {
  const { first, nested, from } = wayTo(name, params)
  const purchaseId = purchaseOf(name, params)
  // Whoever takes up a purchase elsewhere has left its older steps: nobody pays the same in two places.
  if (name === 'Checkout' && !from.routes.some(step => purchaseOf(step.name, step.params as Plain) === purchaseId))
    closePurchases([purchaseId])
  // What one does about a plant may begin in a chat or a show, over the page of another: that is where it leads back to.
  const isApart = first === 'Listing' && name !== first && from.routes.at(-1)?.name !== first
  const isMore = isApart || isOneMore(first, from)
  // Links and cards don't know who hosts a show: whoever is in its room already stays there as what they are.
  const merge = name === 'LiveSession' && params?.isHost === undefined
  const open =
    isMore && !merge ? StackActions.push(first, nested) : CommonActions.navigate(first, nested, { pop: !isMore, merge })
  navigationRef.dispatch({ ...open, target: from.key })
  // A show takes the place of the one before: nobody is in two.
  if (name === 'LiveSession') closeScreens((route, isOnTop) => route === name && !isOnTop)
}

/**
 * Opens the room of a show anew, also where it lies open already: whoever practised, watched or was on air there comes as
 * what they are now.
 */
export function openRoomAnew(params: NonNullable<RouteParams['LiveSession']>) {
  stayOnAir(params.liveId, () => {
    closeScreens(name => name === 'LiveSession')
    openNow('LiveSession', params, isBuried)
  })
}

/**
 * Opens one more of a screen that may lie on another of its kind: a plant beside a plant, a person behind a review. By
 * what is its `own` it is told from the others; two quick taps still mean one screen.
 */
export function push<Name extends (typeof pages)[number]>(name: Name, params: RouteParams[Name], own?: Plain) {
  if (navigationRef.isReady() && !meansLastTap(name, params)) open(name, { ...params, ...own }, () => true)
}

/** Whoever is back on the screen that they tapped on means it anew. */
function meansLastTap(name: string, params: unknown) {
  const here = openScreen()
  const isSoon = last !== undefined && last.from !== here && Date.now() - last.at < moment
  const isRepeated = isSoon && last?.name === name && equal(last.params, params)
  last = { name, params, at: Date.now(), from: isRepeated ? last?.from : here }
  return isRepeated
}

/** From the innermost navigator that knows the way, and from the root where none does. */
function wayTo(name: RouteName, params: Plain = {}) {
  const near = nearest(name)
  const { around, route } = wayOf(name)
  const { within, inner } = unfold(route, params)
  const way = [...(near ? [] : around), name, ...within]
  const [first = name, ...rest] = way
  const nested = rest.reduceRight<object>(
    (params, screen, i) => ({ screen, params, pop: true, initial: direct.has(way[i] ?? '') }),
    inner,
  )
  return { first, nested, from: near ?? (navigationRef.getRootState() as Opened) }
}

const searches: readonly string[] = ['SearchListingsResults', 'SearchListingsByText'] satisfies RouteName[]
const pages = [
  'EditListingOnlyStep',
  'Listing',
  'ProfileModal',
  'ProfileUserListings',
  'Reviews',
  'SearchListingsResults',
] as const satisfies RouteName[]
/** They can lie on others of their kind, as each keeps what it shows by an id. */
const stackable: readonly string[] = [...pages, 'SearchListingsByText' satisfies RouteName]
/** Of these, each order, form or show has its own: it closes none, and comes to the top where it is already open. */
const byId: readonly string[] = [
  'Messenger',
  'AddReview',
  'Dispute',
  'EditListingOnlyStep',
  'LiveSession',
  'LiveSessionWaiting',
  'LiveSessionFinished',
  'EditLiveSession',
] satisfies RouteName[]

const entrances: readonly string[] = ['SignInModal', 'SignUpModal'] satisfies RouteName[]
/** An offer, for one, takes an account and a card, and its rates a plan. Who types no search has the older results. */
const onTheWay: readonly string[] = [
  ...entrances,
  ...([
    'PaymentMethod',
    'AddPaymentMethodCard',
    'Membership',
    'TermsOfServices',
    'SearchListingsByText',
  ] satisfies RouteName[]),
]

/**
 * One search takes the place of another, but closes no plant and no person that somebody opened from its results. What
 * one opens on the way to something else closes nothing at all.
 */
function isBuried(name: string, { routes }: Opened) {
  const names = routes.map(route => route.name)
  const above = names.slice(names.lastIndexOf(name) + 1)
  return onTheWay.includes(name)
    ? above.length > 0
    : searches.includes(name) && above.some(it => !searches.includes(it))
}

const handed = new Map<string, object>()
let handedCount = 0

/** Opens a screen with what its params cannot carry. */
export function openWith<Name extends keyof Handed>(name: Name, given: Handed[Name]) {
  const handedKey = String(++handedCount)
  handed.set(handedKey, given)
  navigate<RouteName>(name, { handedKey })
}

/** What a screen was handed; nothing after a reload of the page, when nobody waits for its answer any more. */
export const readHanded = <Name extends keyof Handed>(_name: Name, handedKey?: string) =>
  handed.get(handedKey ?? '') as Handed[Name] | undefined

/** For the screen to call when it goes. */
export const dropHanded = (handedKey?: string) => void handed.delete(handedKey ?? '')

/** The innermost open navigator that has the route, so that a tab keeps what it can show itself. */
function nearest(name: string) {
  let found: Opened | undefined
  let holder: string | undefined
  let state: Opened | undefined = navigationRef.getRootState()
  while (state) {
    if (name !== holder && state.routeNames?.includes(name)) found = state
    const route: Opened['routes'][number] | undefined = state.routes[state.index ?? 0]
    holder = route?.name
    state = route?.state
  }
  return found
}
interface Opened {
  readonly key?: string
  readonly index?: number
  readonly routeNames?: readonly string[]
  /** Tabs note the way to the open one; they do not lie on each other. */
  readonly history?: readonly unknown[]
  readonly routes: readonly {
    readonly key?: string
    readonly name: string
    readonly params?: object
    readonly state?: Opened
  }[]
}

/** Params may name a screen within a screen; else a navigator shows its first one. What the last one gets is `inner`. */
function unfold(outer: Route, params: Plain) {
  const within: string[] = []
  let inner = params
  let route: Route | undefined = outer
  while (route && isNavigator(route)) {
    const isNamed = typeof inner.screen === 'string'
    const name: string | undefined = isNamed ? (inner.screen as string) : route.first
    if (!name) break
    within.push(name)
    if (isNamed) inner = (inner.params ?? {}) as Plain
    route = route.screens[name]
  }
  return { within, inner }
}

/** Runs at once, or as soon as screens can be opened. Gives the way to call it off. */
export const whenReady = (open: () => void) => {
  if (!navigationRef.isReady()) return navigationRef.addListener('ready', open)
  open()
}

export const canGoBack = () => navigationRef.isReady() && navigationRef.canGoBack()

/** How often one can go back. */
export const screensBehind = () => countBehind(navigationRef.getRootState())

function countBehind({ index = 0, routes, history }: Opened = { routes: [] }): number {
  const open = routes.slice(history ? index : 0, index + 1)
  return (history ? history.length - 1 : index) + open.reduce((sum, { state }) => sum + countBehind(state), 0)
}

export const goBackNavigation = () => {
  if (canGoBack()) navigationRef.goBack()
}

/** Whether this very screen is in front. */
export function isOpen(name: RouteName, params: Plain = {}) {
  const open = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined
  const its = (open?.params ?? {}) as Plain
  return open?.name === name && Object.keys(params).every(key => equal(its[key], params[key]))
}

/**
 * For work that ends later: the way on from the screen that is open now, unless somebody left it meanwhile. It says
 * whether they were there.
 */
export function fromHere<Args extends unknown[]>(go: (...args: Args) => void) {
  let here: string | undefined
  // While the app starts, its first screen counts.
  const stop = whenReady(() => void (here = openScreen()))
  return (...args: Args) => {
    stop?.()
    // A tab that just opened has yet to show its first screen: that is no other place.
    const isHere = here === undefined || openKeys().includes(here)
    if (isHere) go(...args)
    return isHere
  }
}

/** The navigator in which the open screen lies and, before it, all in which that lies. */
function openNavigators() {
  const all: Opened[] = []
  let state: Opened | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  while (state) {
    all.push(state)
    state = state.routes[state.index ?? 0]?.state
  }
  return all
}
const openKeys = () => openNavigators().map(({ routes, index = 0 }) => routes[index]?.key)
const openScreen = () => openKeys().at(-1)

/** The listings whose pages are open, also those that others cover; a show is one, too. */
export const openListingIds = () => listingIdsOf(navigationRef.isReady() ? navigationRef.getRootState() : undefined)

const listingIdsOf = ({ routes }: Pick<Opened, 'routes'> = { routes: [] }): string[] =>
  routes.flatMap(({ params, state }) => {
    const { listingId, liveId } = (params ?? {}) as Plain
    return [...[listingId, liveId].filter(id => typeof id === 'string'), ...listingIdsOf(state)]
  })

/** Closes the screens to sign in and up. */
export const closeSignIn = () => closeScreens(name => entrances.includes(name))

/** Closes the page on which somebody has waited for a show: nothing leads back there from its room. */
export const closeWaitingRoom = (liveId: string) =>
  closeScreens((name, _, params) => name === 'LiveSessionWaiting' && params.liveId === liveId)

/** Closes the steps of purchases, and the page of the plant from which they began. */
export const closePurchases = (purchaseIds: readonly unknown[], plantId = '') =>
  closeScreens((name, _, params) => {
    const purchaseId = purchaseOf(name, params)
    return (purchaseId && purchaseIds.includes(purchaseId)) || (name === 'Listing' && params.listingId === plantId)
  })

/** Of which purchase a screen is a step. */
const purchaseOf = (name: string, params: Plain = {}) =>
  name === 'Checkout' ? purchaseIdOf(params) : params.purchaseId

type IsMeant = (name: string, isOnTop: boolean, params: Plain) => unknown
/** Closes screens of the app wherever they lie; what is open above and below them stays. */
function closeScreens(isMeant: IsMeant) {
  const state = navigationRef.getRootState()
  const left = state && without(state, isMeant)
  if (left && left !== state) navigationRef.dispatch(CommonActions.reset(left as typeof state))
}

/** The very same state where none of its screens is meant; a stack that has none left closes, too. */
function without(state: Opened, isMeant: IsMeant): Opened | undefined {
  const routes = state.routes.flatMap((route, place) => {
    if (isMeant(route.name, place === state.index, (route.params ?? {}) as Plain)) return []
    const inner = route.state && without(route.state, isMeant)
    if (inner === route.state) return route
    return inner ? { ...route, state: inner } : []
  })
  if (equal(routes, state.routes)) return state
  return routes.length ? { ...state, routes, index: Math.min(state.index ?? 0, routes.length - 1) } : undefined
}

/** What somebody left open in the tabs that are out of sight is closed. */
export function closeOtherTabs() {
  const root: Opened | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  const tabs = root?.routes[0]?.state?.routes[0]?.state
  for (const { state } of tabs?.routes.filter((_, place) => place !== tabs.index) ?? [])
    if (state?.index) navigationRef.dispatch({ ...StackActions.popToTop(), target: state.key })
}

/** Back to the nearest screen of the current stack whose params are such; false where none lies beneath the open one. */
export function goBackTo(isMeant: (params: Plain) => boolean) {
  const { key, routes = [] } = openNavigators().at(-1) ?? {}
  const above = routes.toReversed().findIndex(({ params }) => isMeant((params ?? {}) as Plain))
  if (above > 0) navigationRef.dispatch({ ...StackActions.pop(above), target: key })
  return above > 0
}

/** Back to the room of a show that lies open beneath; false where none does. */
export function goBackToRoom(liveId?: string) {
  const { routes = [] } = openNavigators()[0] ?? {}
  const isRoom = ({ name, params }: (typeof routes)[number]) =>
    name === 'LiveSession' && (params as Plain | undefined)?.liveId === liveId
  const hasRoom = routes.some(isRoom)
  if (hasRoom) navigate('LiveSession', { liveId: String(liveId) })
  return hasRoom
}

/** Back to the first screen of the current stack. */
export const popToPopNavigation = () => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop())
}
