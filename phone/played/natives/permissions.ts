import type { Device, Natives } from '../device.ts'

export function permissions({ setup }: Device): Natives {
  const answer = (about: NonNullable<typeof setup.denies>[number]) => async () => {
    const granted = !setup.denies?.includes(about)
    return { granted, status: granted ? 'granted' : 'denied', canAskAgain: granted, expires: 'never' }
  }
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
