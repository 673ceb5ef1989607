import { PermissionsAndroid } from 'react-native'
import { isAndroid } from '../platform'
import { accepted, loadedAgora, loadEngine } from './agora.ts'
import { type ClientRole, clientRole, type VideoEngine, type VideoSurfaceProps } from './videoEngineApi.ts'

/**
 * For camera and microphone, also that of a headset. iPhones ask by themselves. Whatever the answer, the engine goes on
 * with what it may use.
 */
async function askForPermissions() {
  const { CAMERA, RECORD_AUDIO, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS
  if (isAndroid) await PermissionsAndroid.requestMultiple([CAMERA, RECORD_AUDIO, BLUETOOTH_CONNECT]).catch(() => {})
}

// There is one engine, and so one of these.
let wantedRole: ClientRole | undefined
let isInChannel = false
let lastTurn = Promise.resolve()
/** Joining and leaving in the order in which they were asked for. */
const inTurn = (work: () => Promise<void>) => (lastTurn = lastTurn.catch(() => {}).then(work))

export async function createAgoraRtcEngine(): Promise<VideoEngine> {
  const engine = await loadEngine()

  /** The engine leaves in its own time, and refuses another channel until it has. */
  const hasLeft = () =>
    new Promise<void>(resolve => {
      const end = () => {
        clearTimeout(timer)
        engine.removeListener('onLeaveChannel', end)
        resolve()
      }
      const timer = setTimeout(end, 2000)
      engine.addListener('onLeaveChannel', end)
    })

  return {
    setChannelProfile: async profile => accepted(engine.setChannelProfile(profile)),
    async setClientRole(role) {
      wantedRole = role
      if (role === clientRole.broadcaster) await askForPermissions()
      // Somebody may have left the stage with the question still open.
      if (role === wantedRole) accepted(engine.setClientRole(role))
    },
    setVideoEncoderConfiguration: async configuration => accepted(engine.setVideoEncoderConfiguration(configuration)),
    enableVideo: async () => accepted(engine.enableVideo()),
    joinChannel: (token, channel, uid) =>
      inTurn(async () => {
        accepted(engine.joinChannel(token, channel, uid, {}))
        isInChannel = true
      }),
    leaveChannel: () =>
      inTurn(async () => {
        if (!isInChannel) return
        accepted(engine.leaveChannel())
        isInChannel = false
        await hasLeft()
      }),
    renewToken: async token => accepted(engine.renewToken(token)),
    muteLocalAudioStream: async isMuted => accepted(engine.muteLocalAudioStream(isMuted)),
    muteLocalVideoStream: async isMuted => accepted(engine.muteLocalVideoStream(isMuted)),
    muteAllRemoteAudioStreams: async isMuted => accepted(engine.muteAllRemoteAudioStreams(isMuted)),
    enableAudioVolumeIndication: async (...how) => accepted(engine.enableAudioVolumeIndication(...how)),
    switchCamera: async () => accepted(engine.switchCamera()),
    addListener: (name, listener) => engine.addListener(name, listener),
    removeListener: (name, listener) => engine.removeListener(name, listener),
  }
}

/** Drawn once an engine is there. */
export function VideoSurface({ uid, renderMode, style }: VideoSurfaceProps) {
  const agora = loadedAgora()
  if (!agora) return null
  // The other kind of Android's ignores round corners and lies above all that is drawn.
  const View = isAndroid ? agora.RtcTextureView : agora.RtcSurfaceView
  // A view that changed hands would go on showing who was there before.
  return <View key={uid} canvas={{ uid, renderMode }} style={style} />
}
