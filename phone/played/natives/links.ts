import type { Device, Natives } from '../device.ts'

export function links({ setup, outside }: Device): Natives {
  const linking = {
    getInitialURL: async () => setup.link ?? null,
    openURL: async (address: string) => void outside.push(address),
    canOpenURL: async () => true,
    openSettings: async () => void outside.push('the settings of the app'),
  }
  const hand = (content: { message?: string; url?: string }) => void outside.push(content.message ?? content.url ?? '')
  return {
    ShareModule: {
      async share(content: { message?: string }) {
        hand(content)
        return { action: 'sharedAction' }
      },
    },
    ActionSheetManager: {
      showShareActionSheetWithOptions(content: object, _fail: () => void, done: (isShared: boolean) => void) {
        hand(content)
        done(true)
      },
    },
    IntentAndroid: linking,
    LinkingManager: linking,
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void outside.push('the home screen') },
  }
}
