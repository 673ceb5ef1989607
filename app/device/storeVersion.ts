import { checkForUpdate } from 'expo-in-app-updates'
import { settings } from '../settings.ts'
import { appVersion } from './appInfo.ts'
import { isAndroid } from './platform'

export interface StoreVersion {
  readonly isUpdateNeeded: boolean
  /** Where people update the app. */
  readonly storeUrl: string
}

const storeUrl = isAndroid
  ? 'market://details?id=com.fernquill.app.fernquill'
  : `https://apps.apple.com/app/id${settings.appStoreId}`

/** Whether nobody should go on with this version. Smaller updates come by themselves. */
export async function checkStoreVersion(): Promise<StoreVersion> {
  const { updateAvailable, storeVersion, serverUpdateType } = await checkForUpdate()
  // Google's store knows no version names, but how urgent an update is.
  const isUrgent = isAndroid
    ? serverUpdateType === 'IMMEDIATE'
    : Number.parseInt(storeVersion, 10) > Number.parseInt(appVersion, 10)
  return { isUpdateNeeded: updateAvailable && isUrgent, storeUrl }
}
