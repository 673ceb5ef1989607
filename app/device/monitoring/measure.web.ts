import type { AdsDetails, Details } from './measure.ts'

/** The browser measures nothing. These are the last events, for tests and for whoever looks into the page. */
const events: unknown[][] = []
Object.assign(globalThis, { fernquillEvents: events })

function keep(...event: unknown[]) {
  events.push(event)
  if (events.length > 100) events.shift()
}

export const sendUsage = (name: string, details?: Details) => keep('usage', name, ...(details ? [details] : []))
export const setUsageUser = (id: string | null) => keep('user', id)
export const sendAds = (name: string, details: AdsDetails, value = 0) => keep('ads', name, details, value)
export const sendAdsPurchase = (amount: number, currency: string, details: AdsDetails) =>
  keep('ads purchase', amount, currency, details)
