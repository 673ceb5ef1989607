import type { IntlShippingAddress } from '../domain/address.ts'
import type { Fees } from '../domain/buying/fees.ts'
import type { Cover } from '../domain/cover.ts'
import type { RouteTarget } from '../navigation/routes.ts'
import { action } from './actions.ts'
import { reducer, type StoredError } from './reducer.ts'

export interface HeroSlide {
  readonly id: number | string
  readonly title?: string
  readonly cover?: Cover
  readonly genus?: string
  readonly link?: string
  readonly isExternalLink?: boolean
}
export interface FeedCard extends HeroSlide {
  readonly content?: string
  readonly isVerified?: boolean
  readonly isHorizontal?: boolean
  readonly hasPriority?: boolean
}
export interface HomeData {
  /** Absent until it was read, and where the editors made none. */
  readonly hero?: readonly HeroSlide[]
}
export interface FeedData {
  readonly cards: readonly FeedCard[]
  readonly hero: Partial<FeedCard>
}
export interface AppState {
  readonly lang: string
  readonly isLoading: boolean
  readonly needUpdate: boolean
  readonly homeData: HomeData
  readonly feedData: FeedData
  /** When the app last left the foreground, ISO-8601. */
  readonly lastVisitedAt: string | null
  readonly deviceId: string | null
  readonly fees?: Fees
  readonly intlShippingAddress?: IntlShippingAddress
  readonly hasMaintenance?: boolean
  readonly liveIsInMaintenance?: boolean
  readonly initialRoute?: RouteTarget
  readonly error?: StoredError | null
}

/** What start-up found; a read that failed is absent, and what the app already holds stays. */
export type Found = Partial<
  Pick<
    AppState,
    | 'lastVisitedAt'
    | 'deviceId'
    | 'fees'
    | 'intlShippingAddress'
    | 'homeData'
    | 'feedData'
    | 'hasMaintenance'
    | 'liveIsInMaintenance'
  >
>

export const initApp = action('INIT_APP_REQUESTED', (callbackAction?: () => void) => ({ payload: { callbackAction } }))
export const appInitialised = action('INIT_APP_SUCCEEDED', (found: Found & { lang: string }) => found)
export const appInitFailed = action('INIT_APP_FAILED', (lang: string) => ({ lang }))
/** Asks for the fees again when a price is drawn and start-up got none. */
export const fetchFees = action('FEES_REQUESTED')
export const feesLoaded = action('FEES_SUCCEEDED', (fees: Fees) => ({ fees }))
/** Asks again for where orders to other countries are sent first. */
export const fetchIntlShippingAddress = action('INTL_SHIPPING_ADDRESS_REQUESTED')
export const intlShippingAddressLoaded = action(
  'INTL_SHIPPING_ADDRESS_SUCCEEDED',
  (intlShippingAddress: IntlShippingAddress) => ({ intlShippingAddress }),
)
/** Asks for the editors' pages again when start-up got none. */
export const fetchContent = action('CONTENT_REQUESTED')
export const contentLoaded = action('CONTENT_SUCCEEDED', (found: Pick<Found, 'homeData' | 'feedData'>) => found)
/** Asks again whether live shows rest: that may change while somebody looks. */
export const fetchLiveMaintenance = action('LIVE_MAINTENANCE_REQUESTED')
export const liveMaintenanceLoaded = action('LIVE_MAINTENANCE_SUCCEEDED', (liveIsInMaintenance: boolean) => ({
  liveIsInMaintenance,
}))
export const resetBadge = action('RESET_BADGE_REQUESTED')
export const updateLang = action('UPDATE_LANG_REQUESTED', (lang: string) => ({ payload: { lang } }))
export const langUpdated = action('UPDATE_LANG_SUCCEEDED', (lang: string) => ({ lang }))
export const langUpdateFailed = action('UPDATE_LANG_FAILED')
export const checkVersionUpdate = action('CHECK_VERSION_UPDATE_REQUESTED')
export const versionChecked = action('CHECK_VERSION_UPDATE_SUCCEEDED', (needUpdate: boolean) => ({ needUpdate }))
export const versionCheckFailed = action('CHECK_VERSION_UPDATE_FAILED', (error: StoredError) => ({ error }))
export const updateLastVisitedAt = action('UPDATE_LAST_VISITED_AT_REQUESTED', (lastVisitedAt?: string | null) => ({
  payload: { lastVisitedAt },
}))
export const lastVisitStored = action('UPDATE_LAST_VISITED_AT_SUCCEEDED', (lastVisitedAt: string | null) => ({
  lastVisitedAt,
}))
export const lastVisitFailed = action('UPDATE_LAST_VISITED_AT_FAILED')
export const saveInitialRoute = action('SAVE_INITIAL_ROUTE', (initialRoute: RouteTarget) => ({ initialRoute }))
/** A phone may keep the program and draw the app anew: what was opened once must not open again. */
export const initialRouteOpened = action('INITIAL_ROUTE_OPENED', (initialRoute: RouteTarget) => ({ initialRoute }))

const initial: AppState = {
  lang: 'en',
  isLoading: false,
  needUpdate: false,
  homeData: {},
  feedData: { cards: [], hero: {} },
  lastVisitedAt: null,
  deviceId: null,
}

export const app = reducer<AppState>(initial, ({ on }) => [
  // A start that cannot read the notice lets people in.
  on(initApp, () => ({ hasMaintenance: false })),
  on([updateLang, checkVersionUpdate], () => ({ isLoading: true })),
  on(langUpdated, (_, { lang }) => ({ isLoading: false, lang })),
  on(langUpdateFailed, () => ({ isLoading: false })),
  on(versionChecked, (_, { needUpdate }) => ({ isLoading: false, needUpdate, error: null })),
  on(versionCheckFailed, (_, { error }) => ({ isLoading: false, error })),
  on([appInitialised, contentLoaded], (_, { type: _type, ...found }) => found),
  on(appInitFailed, (_, { lang }) => ({ lang })),
  on(liveMaintenanceLoaded, (_, { liveIsInMaintenance }) => ({ liveIsInMaintenance })),
  on(feesLoaded, (_, { fees }) => ({ fees })),
  on(intlShippingAddressLoaded, (_, { intlShippingAddress }) => ({ intlShippingAddress })),
  on(lastVisitStored, (_, { lastVisitedAt }) => ({ lastVisitedAt })),
  on(saveInitialRoute, (_, { initialRoute }) => ({ initialRoute })),
  on(initialRouteOpened, ({ initialRoute }, opened) =>
    initialRoute === opened.initialRoute ? { initialRoute: undefined } : {},
  ),
])
