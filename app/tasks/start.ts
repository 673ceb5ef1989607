import { v1 as timeBasedId } from 'uuid'
import { getFqlFees, getIntlShippingAddress } from '../api/backendOperations.ts'
import { fetchCmsSingleType, fetchLiveMaintenance, fetchMobileMaintenance } from '../api/cms.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import { keepTrying } from '../device/lifecycle/keepTrying'
import { reportError } from '../device/monitoring/crash'
import { storage } from '../device/storage/storage'
import { within } from '../domain/within.ts'
import type { FeedData, Found, HomeData } from '../store/app.ts'
import { storageKeys } from './storageKeys.ts'

/** Start-up waits no longer than this for all its reads together. */
const PATIENCE = 10_000

/** The id stands for this installation; it is made once. */
async function getOrCreateDeviceId() {
  const stored = await storage.get(storageKeys.deviceId)
  if (stored) return stored
  const id = timeBasedId()
  await storage.set(storageKeys.deviceId, id)
  return id
}

const readHome = () => fetchCmsSingleType<HomeData>('mobile-home-page', { 'populate[hero][populate]': '*' })
/** The editors may leave any part of a page empty. */
const readFeed = async (): Promise<FeedData | undefined> => {
  const page = await fetchCmsSingleType<Partial<FeedData>>('mobile-feed', {
    'populate[cards][populate]': '*',
    'populate[hero][populate]': '*',
  })
  return page && { ...page, cards: page.cards ?? [], hero: page.hero ?? {} }
}

/** What the editors made, as soon as it can be read. */
export async function readContent(): Promise<Pick<Found, 'homeData' | 'feedData'>> {
  const [homeData, feedData] = await Promise.all([keepTrying(readHome), keepTrying(readFeed)])
  return { ...(homeData && { homeData }), ...(feedData && { feedData }) }
}

/** Gathers what the first screens need, all at once. A read that fails or is late is left out; the others count. */
export async function readStart(tokenStore: TokenStore): Promise<Found & { isSignedIn: boolean }> {
  const reads = {
    lastVisitedAt: storage.get(storageKeys.lastVisitedAt),
    deviceId: getOrCreateDeviceId(),
    fees: getFqlFees().then(({ data }) => data),
    intlShippingAddress: getIntlShippingAddress().then(({ data }) => data),
    hasMaintenance: fetchMobileMaintenance().then(Boolean),
    liveIsInMaintenance: fetchLiveMaintenance(),
    homeData: readHome(),
    feedData: readFeed(),
    isSignedIn: tokenStore.getToken().then(token => token?.scope === 'user'),
  }
  const found = await Promise.all(
    Object.entries(reads).map(async ([name, read]) => {
      try {
        return [name, await within<unknown>(PATIENCE, read)] as const
      } catch (error) {
        reportError(error)
        return [name, undefined] as const
      }
    }),
  )
  return { isSignedIn: false, ...Object.fromEntries(found.filter(([, value]) => value !== undefined)) }
}
