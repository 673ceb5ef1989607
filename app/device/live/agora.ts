import { TurboModuleRegistry } from 'react-native'
import type * as Agora from 'react-native-agora'

/** What has been loaded: views need it at once. */
let agora: typeof Agora | undefined
export const loadedAgora = () => agora

/** The vendor's one engine for the whole app. */
export async function loadEngine(): Promise<Agora.IRtcEngine> {
  // Loaded into a build without its native side, the package would end the app.
  if (!TurboModuleRegistry.get('AgoraRtcNg')) throw new Error('This build has no video engine')
  agora ??= await import('react-native-agora')
  return agora.createAgoraRtcEngine()
}

/** What the engine refuses it answers with a number below 0, or with none. */
export function accepted(answer: number) {
  if (!(answer >= 0)) throw new Error(`The video engine refuses: ${answer}`)
}

const allButMainlandChina = 0xfffffffe
let currentAppId: string | undefined

/** Everybody who needs the engine may do this, whatever others do with it. */
export function setUp(engine: Agora.IRtcEngine, appId: string) {
  if (appId === currentAppId) return
  accepted(engine.initialize({ appId, areaCode: allButMainlandChina }))
  engine.setParameters('{"rtc.using_ui_kit": 1}')
  currentAppId = appId
}
