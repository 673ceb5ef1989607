import type { Device, Natives } from '../device.ts'

const version = { major: 0, minor: 88, patch: 2, prerelease: null }
const android = {
  isTesting: false,
  reactNativeVersion: version,
  Version: 36,
  Release: '16',
  Serial: '',
  Fingerprint: '',
  Model: 'Phone',
  Brand: 'Phones',
  Manufacturer: 'Phones',
  uiMode: 'normal',
}
const ios = {
  isTesting: false,
  reactNativeVersion: version,
  osVersion: '26.0',
  systemName: 'iOS',
  interfaceIdiom: 'phone',
  forceTouchAvailable: false,
  isMacCatalyst: false,
}
export const size = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 }
const pixels = { ...size, width: 1170, height: 2532 }
const insets = { top: 47, left: 0, right: 0, bottom: 34 }

/** What the phone is, and how it is held. */
export const system = ({ platform, engine, said, setup: { isStill = false } }: Device): Natives => ({
  PlatformConstants: { getConstants: () => (platform === 'ios' ? ios : android) },
  DeviceInfo: {
    getConstants: () => ({
      isEdgeToEdge: true,
      Dimensions:
        platform === 'ios'
          ? { window: size, screen: size }
          : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    }),
  },
  RNCSafeAreaContext: {
    getConstants: () => ({ initialWindowMetrics: { frame: { x: 0, y: 0, width: 390, height: 844 }, insets } }),
  },
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    getHeight: (done: (bar: object) => void) => done({ height: insets.top }),
  },
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (done: (now: object) => void) => done({ app_state: 'active' }),
  },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///index.bundle' }) },
  I18nManager: {
    getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
  },
  BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }) },
  Appearance: { getColorScheme: () => 'light' },
  AccessibilityInfo: {
    isReduceMotionEnabled: (done: (is: boolean) => void) => done(isStill),
    isTouchExplorationEnabled: (done: (is: boolean) => void) => done(false),
    isAccessibilityServiceEnabled: (done: (is: boolean) => void) => done(false),
  },
  AccessibilityManager: {
    announceForAccessibility: (text: string) => void said.push(text),
    getCurrentVoiceOverState: (done: (is: boolean) => void) => done(false),
    getCurrentReduceMotionState: (done: (is: boolean) => void) => done(isStill),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (work: (deadline: object) => void) =>
      engine.later(() => work({ didTimeout: false, timeRemaining: () => 50 })),
  },
  NativePerformanceCxx: { now: () => performance.now(), timeOrigin: () => 0 },
  ExponentConstants: { manifest: null, executionEnvironment: 'standalone' },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoAsset: { downloadAsync: async (_: string, hash: string, type: string) => `file:///cache/${hash}.${type}` },
  ExpoCrypto: { getRandomValues: (bytes: Uint8Array<ArrayBuffer>) => void crypto.getRandomValues(bytes) },
  ExpoInAppUpdates: { checkForUpdate: async () => ({ updateAvailable: false, storeVersion: '1.0.0' }) },
})
