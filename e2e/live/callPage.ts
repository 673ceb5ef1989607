import { createEngine } from '../../app/device/live/webCall/engine.ts'
import type { ClientRole } from '../../app/device/live/videoEngineApi.ts'

// A page with the engine alone, for `videoEngine.test.ts`.

interface User {
  picture?: number
  sound?: number
}
const engine = createEngine()
const users = new Map<number, User>()
const left: number[] = []
let myUid = 0
engine.addListener('onJoinChannelSuccess', ({ localUid = 0 }) => (myUid = localUid))
engine.addListener('onUserJoined', (_, uid) => users.set(uid, {}))
engine.addListener('onUserOffline', (_, uid) => {
  users.delete(uid)
  left.push(uid)
})
engine.addListener('onRemoteVideoStateChanged', (_, uid, picture) => Object.assign(users.get(uid) ?? {}, { picture }))
engine.addListener('onRemoteAudioStateChanged', (_, uid, sound) => Object.assign(users.get(uid) ?? {}, { sound }))

const asked: string[] = []
let isRefusing = false
const { mediaDevices } = navigator
const getUserMedia = mediaDevices.getUserMedia.bind(mediaDevices)
mediaDevices.getUserMedia = wanted => {
  asked.push(Object.keys(wanted ?? {}).join())
  return isRefusing ? Promise.reject(new DOMException('', 'NotAllowedError')) : getUserMedia(wanted)
}

const peers: RTCPeerConnection[] = []
const Peer = RTCPeerConnection
globalThis.RTCPeerConnection = class extends Peer {
  constructor(...how: ConstructorParameters<typeof Peer>) {
    super(...how)
    peers.push(this)
  }
}

/** Two frames of somebody's stream that differ: the picture moves. */
async function sees(stream: MediaStream) {
  const view = document.createElement('video')
  view.srcObject = stream
  view.muted = true
  await view.play()
  const pen = Object.assign(document.createElement('canvas'), { width: 64, height: 64 }).getContext('2d')!
  const look = () => {
    pen.drawImage(view, 0, 0, 64, 64)
    return pen.getImageData(0, 0, 64, 64).data.join()
  }
  const first = look()
  while (look() === first) await new Promise(resolve => view.requestVideoFrameCallback(resolve))
  view.srcObject = null
}

async function hears(stream: MediaStream) {
  const context = new AudioContext()
  const ear = context.createAnalyser()
  context.createMediaStreamSource(stream).connect(ear)
  const wave = new Float32Array(ear.fftSize)
  while (Math.max(...wave) < 0.01) {
    await new Promise(resolve => setTimeout(resolve, 20))
    ear.getFloatTimeDomainData(wave)
  }
  await context.close()
}

const page = {
  engine,
  /** What was asked for of this device, each time. */
  asked,
  /** Whether camera and microphone are refused. */
  refuse: (is: boolean) => (isRefusing = is),
  /** As if camera and microphone were pulled out. */
  loseDevices() {
    for (const track of (engine.sourceOf(0) as MediaStream).getTracks()) {
      track.stop()
      track.dispatchEvent(new Event('ended'))
    }
  },
  /** Who was on video and is no more. */
  left,
  uid: () => myUid,
  join: async (role: ClientRole, channel = 'a-show') => {
    await engine.setClientRole(role)
    await engine.joinChannel('', channel, 0)
  },
  /** As if the network had changed: the other side hears nothing of it. */
  loseConnections: () => peers.splice(0).forEach(peer => peer.close()),
  users: () => Object.fromEntries(users),
  /** Picture and sound of somebody come in. */
  async meets(uid: number) {
    const source = engine.sourceOf(uid)
    if (!(source instanceof MediaStream)) throw new Error(`${uid} has no stream`)
    await Promise.all([sees(source), hears(source)])
    return true
  },
}
export type CallPage = typeof page
Object.assign(window, { call: page })
