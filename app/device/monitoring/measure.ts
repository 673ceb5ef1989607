import { settings } from '../../settings.ts'
import { reportError } from './crash'

/** What an event tells besides its name. */
export type Details = Readonly<Record<string, unknown>>
export type AdsDetails = Readonly<Record<string, string | number>>

/** A package that fails to load ends the app on a phone, whoever catches its promise: only one that is set up is asked for. */
const vendor =
  <Vendor>(isSetUp: boolean, load: () => Promise<Vendor>) =>
  (use: (vendor: Vendor) => unknown) => {
    if (isSetUp) load().then(use).catch(reportError)
  }
const firebase = vendor(settings.hasFirebase, () => import('@react-native-firebase/analytics'))
const facebook = vendor(Boolean(settings.facebookAppId), () => import('react-native-fbsdk-next'))

/** For reports of how the app is used. A longer name would be refused. */
export const sendUsage = (name: string, details?: Details) =>
  firebase(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name.slice(0, 40), details))

/** Events are counted for this person from now on; only the id may go there, never a name or an address. */
export const setUsageUser = (id: string | null) =>
  firebase(({ getAnalytics, setUserId, setUserProperty }) =>
    Promise.all([setUserId(getAnalytics(), id), setUserProperty(getAnalytics(), 'id', id)]),
  )

/** For the measurement of our advertisements; `value` is summed up there. */
export const sendAds = (name: string, details: AdsDetails, value = 0) =>
  facebook(({ AppEventsLogger }) => AppEventsLogger.logEvent(name, value, details))

export const sendAdsPurchase = (amount: number, currency: string, details: AdsDetails) =>
  facebook(({ AppEventsLogger }) => AppEventsLogger.logPurchase(amount, currency, details))
