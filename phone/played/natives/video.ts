import { copyFileSync } from 'node:fs'
import type { Device, Natives } from '../device.ts'

/** What the engine of video calls is doing. */
export interface VideoCall {
  /** In which it is. */
  channel?: string
  isOnStage?: boolean
  isDeaf?: boolean
  isSilent?: boolean
  isDark?: boolean
  /** Android's app asks by itself for camera and microphone. */
  hasAsked?: boolean
  /** The file of the sound that was played last. */
  sound?: string
}

/** Somebody else who is on stage in every call. */
const host = 12
const [refused, notReady, notFound] = [-17, -7, -2]
const decoding = 2
const noPicture = -2

export function video({ video, engine, call, setup: { photo } }: Device): Natives {
  let isReady = false
  let isHeard = false
  const tell = (event: string, details: object = {}) =>
    engine.later(() => {
      if (!isHeard) return
      const data = JSON.stringify({ connection: { channelId: video.channel, localUid: 7 }, ...details })
      call('RCTDeviceEventEmitter', 'emit', 'AgoraRtcNg:onEvent', { event: `RtcEngineEventHandler_${event}`, data })
    })
  const note = (change: VideoCall) => void Object.assign(video, change)

  interface Details {
    readonly channelId: string
    readonly role: number
    readonly mute: boolean
    readonly filePath: string
  }
  const functions: Readonly<Record<string, (details: Details) => number | void>> = {
    initialize() {
      isReady = true
    },
    /** The package asks for it once, and takes no notice of a refusal. */
    registerEventHandler() {
      isHeard = true
    },
    joinChannel({ channelId }) {
      if (video.channel) return refused
      note({ channel: channelId })
      tell('onJoinChannelSuccess')
      tell('onUserJoined', { remoteUid: host })
      tell('onRemoteVideoStateChanged', { remoteUid: host, state: decoding })
    },
    leaveChannel() {
      tell('onLeaveChannel')
      engine.later(() => note({ channel: undefined }))
    },
    setClientRole: ({ role }) => note({ isOnStage: role === 1 }),
    muteAllRemoteAudioStreams: ({ mute }) => note({ isDeaf: mute }),
    muteLocalAudioStream: ({ mute }) => note({ isSilent: mute }),
    muteLocalVideoStream: ({ mute }) => note({ isDark: mute }),
    /** Says later what became of it. */
    takeSnapshot({ filePath }) {
      if (photo && video.isOnStage) copyFileSync(new URL(photo), filePath)
      tell('onSnapshotTaken', { uid: 0, filePath, errCode: photo && video.isOnStage ? 0 : noPicture })
    },
    playEffect: ({ filePath }) => (filePath.startsWith('/') ? note({ sound: filePath }) : notFound),
  }
  return {
    AgoraRtcNg: {
      callApi({ funcName, params }: { funcName: string; params: string }) {
        const [, name = ''] = funcName.split('_')
        const result = isReady || name === 'initialize' ? (functions[name]?.(JSON.parse(params)) ?? 0) : notReady
        return JSON.stringify({ result })
      },
    },
    PermissionsAndroid: {
      async requestMultiplePermissions(names: readonly string[]) {
        note({ hasAsked: true })
        return Object.fromEntries(names.map(name => [name, 'granted']))
      },
    },
  }
}
