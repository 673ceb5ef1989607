import { TurboModuleRegistry } from 'react-native'
import type * as Agora from 'react-native-agora'
import { settings } from '../../settings.ts'

/** What has been loaded: views need it at once. */
let agora: typeof Agora | undefined
export const loadedAgora = () => agora

/** What the engine refuses it answers with a number below 0, or with none. */
export function accepted(answer: number) {
  if (!(answer >= 0)) throw new Error(`The video engine refuses: ${answer}`)
}

const allButMainlandChina = 0xfffffffe
let isReady = false

/** The vendor's one engine for the whole app. Before it is set up, it takes no listeners and never says so. */
export async function loadEngine(): Promise<Agora.IRtcEngine> {
  // Loaded into a build without its native side, the package would end the app.
  if (!TurboModuleRegistry.get('AgoraRtcNg')) throw new Error('This build has no video engine')
  agora ??= await import('react-native-agora')
  const engine = agora.createAgoraRtcEngine()
  if (!isReady) {
    accepted(engine.initialize({ appId: settings.videoAppId, areaCode: allButMainlandChina }))
    engine.setParameters('{"rtc.using_ui_kit": 1}')
    isReady = true
  }
  return engine
}
