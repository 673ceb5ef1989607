import { type ClientRole, clientRole, type VideoEngine } from '../videoEngineApi.ts'
import { type Call, type Emit, joinCall } from './call.ts'
import { createOwnMedia } from './ownMedia.ts'
import { getReady, type Readiness } from './readiness.ts'

const newUid = () => 1 + Math.floor(Math.random() * 0x7ffffffe)

/**
 * The engine of a browser: pages connect with each other, a connection for each pair of who is on video and who
 * watches. That is enough for a few of them. Like that of phones, there is one, and it keeps its settings.
 */
export function createEngine() {
  const listeners = new Map<string, Set<(...details: never[]) => void>>()
  const emit: Emit = (name, ...details) => {
    for (const listener of listeners.get(name) ?? []) (listener as (...all: typeof details) => void)(...details)
  }
  const media = createOwnMedia(() => call?.refresh())
  let role: ClientRole = clientRole.audience
  let isDeaf = false
  let call: Call | undefined
  let readiness: Readiness | undefined

  const isBroadcaster = () => role === clientRole.broadcaster

  async function leave() {
    if (call) setTimeout(() => emit('onLeaveChannel'))
    call?.leave()
    call = undefined
    readiness?.end()
    readiness = undefined
    media.use(false)
  }
  // Whoever closes the page is gone at once, and not only when nothing has come for a while.
  window.addEventListener('pagehide', leave)

  const engine: VideoEngine = {
    async setChannelProfile() {},
    async setClientRole(next) {
      role = next
      // The camera need not wait for the channel.
      media.use(isBroadcaster())
      call?.attend()
      call?.refresh()
      if (!call && !isBroadcaster()) readiness ??= getReady()
    },
    async setVideoEncoderConfiguration({ dimensions, frameRate }) {
      media.configure({ ...dimensions, frameRate })
    },
    async enableVideo() {},
    async joinChannel(_token, channel, uid) {
      if (call) throw new Error('This device is in another channel')
      media.use(isBroadcaster())
      call = joinCall(channel, uid || newUid(), { media, isBroadcaster, isDeaf: () => isDeaf, emit }, readiness)
      readiness = undefined
    },
    leaveChannel: leave,
    async renewToken() {},
    async muteLocalAudioStream(isMuted) {
      media.mute('audio', isMuted)
      call?.attend()
    },
    async muteLocalVideoStream(isMuted) {
      media.mute('video', isMuted)
      call?.attend()
    },
    async muteAllRemoteAudioStreams(isMuted) {
      isDeaf = isMuted
      call?.muteOthers(isMuted)
    },
    async enableAudioVolumeIndication() {},
    switchCamera: media.switchCamera,
    addListener(name, listener) {
      listeners.set(name, (listeners.get(name) ?? new Set()).add(listener))
    },
    removeListener: (name, listener) => void listeners.get(name)?.delete(listener),
  }
  return { ...engine, sourceOf: (uid: number) => (uid ? call?.sourceOf(uid) : media.stream) }
}
