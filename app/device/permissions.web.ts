import type { Permission } from './permissions.ts'

/** Browsers ask by themselves, at the moment when something is used. */
export const askPermission = async (_permission: Permission): Promise<boolean> => true
export const permissionIsNotRequested = async (_permission: Permission): Promise<boolean> => false

/** Not every browser tells. */
const isDenied = async (name: 'camera' | 'microphone') => {
  const found = await navigator.permissions.query({ name }).catch(() => undefined)
  return found?.state === 'denied'
}
export const isCameraDenied = (): Promise<boolean> => isDenied('camera')
export const isMicrophoneDenied = (): Promise<boolean> => isDenied('microphone')
