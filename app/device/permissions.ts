import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar'
import { Camera } from 'expo-camera'
import {
  getForegroundPermissionsAsync,
  type PermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location'

export type Permission = 'calendar' | 'location'

const calls: Record<Permission, Record<'check' | 'ask', () => Promise<PermissionResponse>>> = {
  // The app only adds to calendars.
  calendar: { check: () => getCalendarPermissions(true), ask: () => requestCalendarPermissions(true) },
  location: { check: getForegroundPermissionsAsync, ask: requestForegroundPermissionsAsync },
}

/** Whether the person grants it, now or since an earlier time. */
export const askPermission = async (permission: Permission): Promise<boolean> => (await calls[permission].ask()).granted

/** Whether the person was never asked and still can be. */
export const permissionIsNotRequested = async (permission: Permission): Promise<boolean> =>
  (await calls[permission].check()).status === 'undetermined'

// Hosts are asked here, too, while the system still asks: better now than on air.
export const isCameraDenied = async (): Promise<boolean> => !(await Camera.requestCameraPermissionsAsync()).granted
export const isMicrophoneDenied = async (): Promise<boolean> =>
  !(await Camera.requestMicrophonePermissionsAsync()).granted
