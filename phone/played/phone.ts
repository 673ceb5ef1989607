import type vm from 'node:vm'
import { readExpoModules } from '../declared/expoModules.ts'
import type { Platform } from '../../scripts/build.ts'
import { readSpecs } from '../declared/specs.ts'
import type { Device, Natives, Setup } from './device.ts'
import { createEngine } from './engine.ts'
import { createExpoModules } from './expoModules.ts'
import { apple } from './natives/apple.ts'
import { calendar } from './natives/calendar.ts'
import { camera } from './natives/camera.ts'
import { dialogs } from './natives/dialogs.ts'
import { facebook } from './natives/facebook.ts'
import { files } from './natives/files.ts'
import { films } from './natives/films.ts'
import { firebase } from './natives/firebase.ts'
import { gestures } from './natives/gestures.ts'
import { links } from './natives/links.ts'
import { motion } from './natives/motion.ts'
import { network } from './natives/network.ts'
import { notifications } from './natives/notifications.ts'
import { payments } from './natives/payments.ts'
import { permissions } from './natives/permissions.ts'
import { photos } from './natives/photos.ts'
import { reports } from './natives/reports.ts'
import { sockets } from './natives/sockets.ts'
import { storage } from './natives/storage.ts'
import { system } from './natives/system.ts'
import { video } from './natives/video.ts'
import { createPresented } from './presented.ts'
import { createTurboModules } from './turboModules.ts'
import { createViews } from './views.ts'
import { createWebView } from './webView.ts'

const parts = [
  system,
  storage,
  dialogs,
  links,
  motion,
  network,
  notifications,
  payments,
  permissions,
  photos,
  files,
  camera,
  reports,
  facebook,
  apple,
  firebase,
  video,
  films,
  calendar,
  gestures,
  sockets,
]

/** Phones of a kind, which reach the local services: each has what the installed packages declare for it. */
export function createPhones(platform: Platform, services: string) {
  const specs = readSpecs(platform)
  const expo = readExpoModules(platform)

  return (script: vm.Script, setup: Setup = {}) => {
    const faults = new Set<string>()
    const fault = (text: string) => void faults.add(text)
    const engine = createEngine(fault)
    const { globals } = engine

    const registered = new Map<string, () => Record<string, (...details: unknown[]) => void>>()
    const call: Device['call'] = (module, method, ...details) => {
      const methods = registered.get(module)?.()
      methods?.[method]?.(...details)
    }
    const device: Device = {
      platform,
      services,
      engine,
      setup,
      fault,
      call,
      presented: createPresented(platform, engine),
      storage: new Map(Object.entries(setup.storage ?? {})),
      keychain: new Map(Object.entries(setup.keychain ?? {})),
      outside: [],
      said: [],
      video: {},
      films: new Map(),
      scheduled: new Set(),
      events: [],
      holds: new Map(),
    }
    const views = createViews(device, specs.views)
    const web = createWebView(device, views)
    const natives: Natives = Object.assign({}, views.natives, web.natives, ...parts.map(part => part(device)))
    const turbo = createTurboModules(device, specs.modules, natives)
    createExpoModules(device, expo, natives)

    Object.assign(globals, {
      RN$Bridgeless: true,
      __turboModuleProxy: turbo.get,
      nativeModuleProxy: new Proxy(
        {},
        { get: (_, name) => (typeof name === 'string' ? (turbo.get(name) ?? undefined) : undefined) },
      ),
      RN$registerCallableModule: registered.set.bind(registered),
      RN$registerExceptionListener() {},
      RN$handleException(error: Error | undefined, isFatal: boolean) {
        fault(`${isFatal ? 'fatal' : 'error'}: ${error?.stack ?? error}`)
        return true
      },
      nativeLoggingHook() {},
    })
    engine.run(script)
    call('AppRegistry', 'runApplication', 'Fernquill', { rootTag: 1, initialProps: {}, fabric: true })
    return {
      device,
      views,
      web,
      faults,
      /** Android's back button, of which the topmost sheet hears alone. */
      goBack() {
        const sheet = views.sheet()
        if (sheet) views.fire(sheet, 'topRequestClose')
        else call('RCTDeviceEventEmitter', 'emit', 'hardwareBackPress')
      },
      /** Somebody leaves the app, or comes back. */
      turnTo(state: 'background' | 'active') {
        device.isAway = state === 'background'
        call('RCTDeviceEventEmitter', 'emit', 'appStateDidChange', { app_state: state })
      },
      /** The keyboard has come, or gone. */
      keyboard: (moved: 'DidShow' | 'DidHide') => call('RCTDeviceEventEmitter', 'emit', `keyboard${moved}`, {}),
      /** A link that is pressed in another app while this one runs. */
      openLink: (url: string) => call('RCTDeviceEventEmitter', 'emit', 'url', { url }),
      /** A push that is pressed, or one that comes while the app is in use. */
      push: (kind: 'click' | 'shown', notification: object) =>
        kind === 'click'
          ? turbo.tell('OneSignal', 'onNotificationClicked', { notification })
          : turbo.tell('OneSignal', 'onNotificationWillDisplay', { notificationId: '1', ...notification }),
    }
  }
}
export type Phone = ReturnType<ReturnType<typeof createPhones>>
