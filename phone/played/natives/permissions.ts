import type { Device, Natives, Setup } from '../device.ts'

/** What somebody answers when they are asked for leave. */
export const answerOf =
  ({ denies }: Setup) =>
  (about: NonNullable<Setup['denies']>[number]) =>
  async () => {
    const granted = !denies?.includes(about)
    return { granted, status: granted ? 'granted' : 'denied', canAskAgain: granted, expires: 'never' }
  }

export function permissions({ setup }: Device): Natives {
  const answer = answerOf(setup)
  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: answer('notifications'),
      requestPermissionsAsync: answer('notifications'),
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: answer('location'),
      requestForegroundPermissionsAsync: answer('location'),
      getCurrentPositionAsync: async () => ({ coords: { latitude: 40, longitude: -74 } }),
    },
    OneSignal: { requestNotificationPermission: async () => !setup.denies?.includes('notifications') },
    ExpoTrackingTransparency: { requestPermissionsAsync: answer('tracking') },
  }
}
