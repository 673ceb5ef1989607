import type { Device, Natives } from '../device.ts'

export function photos({ setup: { photo, denies } }: Device): Natives {
  let copies = 0
  /** Whatever is picked is copied each time. */
  const pick = async () => ({
    canceled: !photo,
    assets: photo
      ? [{ uri: `${photo}?${copies++}.png`, width: 100, height: 100, type: 'image', mimeType: 'image/png' }]
      : null,
  })
  const granted = !denies?.includes('camera')
  return {
    ExponentImagePicker: {
      launchImageLibraryAsync: pick,
      launchCameraAsync: pick,
      requestCameraPermissionsAsync: async () => ({ granted, status: granted ? 'granted' : 'denied' }),
    },
  }
}
