import type { Device, Natives } from '../device.ts'

export function links({ setup, outside }: Device): Natives {
  const linking = {
    getInitialURL: async () => setup.link ?? null,
    openURL: async (address: string) => void outside.push(address),
    canOpenURL: async () => true,
  }
  return {
    IntentAndroid: linking,
    LinkingManager: linking,
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void outside.push('the home screen') },
  }
}
