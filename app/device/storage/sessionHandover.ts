import { isAndroid } from '../platform'
import { secureStore } from './secureStore'
import { storage } from './storage'

/** Puts right what a start finds under the session's key, before anything reads it. */
export async function settleSession(key: string): Promise<void> {
  const keys = await storage.keys()
  // An iPhone's keychain outlives the app, the ordinary storage does not: whoever installs it anew signs in anew.
  if (keys.length === 0 && !isAndroid) return secureStore.remove(key)
  if (!keys.includes(key)) return
  // Earlier versions kept the session there.
  const session = await storage.get(key)
  if (session) await secureStore.set(key, session)
  await storage.remove([key])
}
