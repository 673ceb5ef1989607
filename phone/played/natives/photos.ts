import type { Device, Natives } from '../device.ts'

export function photos({ platform, setup: { photo, photoOfLastRun, hasNoWayBack, denies } }: Device): Natives {
  let copies = 0
  /** Whatever is picked is copied each time. */
  const pickFrom = (photo?: string) => async () => ({
    canceled: !photo,
    assets: photo
      ? [{ uri: `${photo}?${copies++}.png`, width: 100, height: 100, type: 'image', mimeType: 'image/png' }]
      : null,
  })
  const pick = hasNoWayBack ? () => new Promise(() => {}) : pickFrom(photo)
  const granted = !denies?.includes('camera')
  return {
    ExponentImagePicker: {
      launchImageLibraryAsync: pick,
      launchCameraAsync: pick,
      ...(platform === 'android' && {
        getPendingResultAsync: photoOfLastRun ? pickFrom(photoOfLastRun) : async () => null,
      }),
      requestCameraPermissionsAsync: async () => ({ granted, status: granted ? 'granted' : 'denied' }),
    },
  }
}
