import { REQUEST_TIMEOUT, within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'

/** Lets this device into a call, where the engine chooses its id. */
export async function fetchVideoToken(channel: string): Promise<string> {
  const address = `${settings.videoTokenBaseUrl}/rtc/${encodeURIComponent(channel)}/publisher/uid/0`
  const response = await within(REQUEST_TIMEOUT, fetch(address))
  const { rtcToken } = (await response.json()) as { rtcToken?: string }
  if (!rtcToken) throw new Error(`No video token: ${response.status}`)
  return rtcToken
}
