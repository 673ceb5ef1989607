import { settings } from '../settings.ts'
import type { StoreVersion } from './storeVersion.ts'

/** A page that is opened anew is the newest there is. */
export const checkStoreVersion = async (): Promise<StoreVersion> => ({
  isUpdateNeeded: false,
  storeUrl: settings.webBaseUrl,
})
