import type { Device, Natives } from '../device.ts'

const app = {
  appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: true },
  options: { appId: '1', apiKey: '1', projectId: '1', databaseURL: '', messagingSenderId: '', storageBucket: '' },
}

export const firebase = ({ setup }: Device): Natives => ({
  NativeRNFBTurboApp: {
    getConstants: () => ({ NATIVE_FIREBASE_APPS: setup.isBare ? [] : [app], FIREBASE_RAW_JSON: '{}' }),
  },
})
