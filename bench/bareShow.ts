import { RealtimeClient } from '@supabase/realtime-js'

// A page without the app, for `liveBid.ts` and `livePicture.ts`: only what browser and channel need.

const openChannel = (name: string) =>
  new RealtimeClient(`${location.origin.replace(/^http/, 'ws')}/services/realtime/realtime/v1`, {
    params: { apikey: 'any' },
  }).channel(name)
type Channel = ReturnType<typeof openChannel>

const join = (channel: Channel) =>
  new Promise<void>(resolve => void channel.subscribe(status => void (status === 'SUBSCRIBED' && resolve())))
const say = (channel: Channel, event: string, payload: object) => channel.send({ type: 'broadcast', event, payload })

function addButton(name: string, press: () => unknown) {
  const button = Object.assign(document.createElement('button'), { textContent: name, onclick: press })
  document.body.replaceChildren(button)
}

const page = {
  async bids() {
    const channel = openChannel('bare-show')
    const amount = document.createElement('output')
    channel.on('broadcast', { event: 'bid' }, ({ payload }) => void (amount.textContent = `$${payload.dollars}`))
    await join(channel)
    const field = document.createElement('input')
    field.ariaLabel = 'Dollars'
    addButton('Bid', () => say(channel, 'bid', { dollars: field.value }))
    document.body.append(field, amount)
  },

  /** Sends its picture and sound to whoever asks. */
  async host() {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true, video: true })
    const channel = openChannel('video:bare-show')
    let peer: RTCPeerConnection | undefined
    channel.on('broadcast', { event: 'offer' }, async ({ payload }) => {
      peer?.close()
      peer = new RTCPeerConnection({ iceServers: [] })
      peer.onicecandidate = ({ candidate }) => candidate && say(channel, 'host-candidate', candidate.toJSON())
      for (const track of stream.getTracks()) peer.addTrack(track, stream)
      await peer.setRemoteDescription(payload as RTCSessionDescriptionInit)
      await peer.setLocalDescription()
      await say(channel, 'answer', peer.localDescription!.toJSON())
    })
    channel.on('broadcast', { event: 'viewer-candidate' }, ({ payload }) => peer?.addIceCandidate(payload))
    await join(channel)
  },

  viewer() {
    addButton('Open', async () => {
      const view = Object.assign(document.createElement('video'), { autoplay: true, muted: true })
      document.body.append(view)
      const channel = openChannel('video:bare-show')
      const peer = new RTCPeerConnection({ iceServers: [] })
      peer.ontrack = ({ streams }) => void (view.srcObject = streams[0]!)
      peer.onicecandidate = ({ candidate }) => candidate && say(channel, 'viewer-candidate', candidate.toJSON())
      channel.on('broadcast', { event: 'answer' }, ({ payload }) =>
        peer.setRemoteDescription(payload as RTCSessionDescriptionInit),
      )
      channel.on('broadcast', { event: 'host-candidate' }, ({ payload }) => peer.addIceCandidate(payload))
      await join(channel)
      for (const kind of ['audio', 'video']) peer.addTransceiver(kind, { direction: 'recvonly' })
      await peer.setLocalDescription()
      await say(channel, 'offer', peer.localDescription!.toJSON())
    })
  },
}
export type BareShow = typeof page
Object.assign(window, { bareShow: page })
