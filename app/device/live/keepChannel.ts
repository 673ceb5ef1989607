import { isConnected, onConnection } from '../lifecycle/connection'
import { whileInFront } from '../lifecycle/inFront'
import { pauseAfter } from '../lifecycle/keepTrying'
import { retryLater } from '../lifecycle/retryLater'
import { type Channel, type ChannelListeners, openChannel } from './channel.ts'

interface Keeping extends Omit<ChannelListeners, 'onStatus'> {
  /** Each time: others have been heard only since then. */
  readonly onJoined: (channel: Channel) => void
  /** A channel has failed, and gets no further one. */
  readonly mayRenew: () => boolean
}

/** A moment in which the device notices that it is the network that is gone. */
const moment = 500

/**
 * Stays on a channel until it is left: one that fails gives way to a new one. Where the network or the app was away, it
 * does so, too, as nobody knows what the old one has missed; only other failures ask whether they may.
 */
export function keepChannel(name: string, { onJoined, mayRenew, ...listeners }: Keeping): Channel {
  let channel: Channel
  let pause = 0
  let stopWaiting: (() => void) | undefined
  let isExcused = false

  const open = () => {
    const opened = openChannel(name, {
      ...listeners,
      onStatus: status => {
        if (status !== 'joined') return renew()
        pause = 0
        onJoined(opened)
      },
    })
    channel = opened
  }

  const renew = (isNobodysFault = !isConnected()) => {
    isExcused ||= isNobodysFault
    stopWaiting ??= retryLater(pause || moment, () => {
      stopWaiting = undefined
      pause = pauseAfter(pause)
      if (!isConnected()) return renew()
      const isFailure = !isExcused
      isExcused = false
      if (isFailure && !mayRenew()) return
      channel.leave()
      open()
    })
  }

  open()
  const stopWatching = onConnection(isThere => isThere || renew())
  const stopLooking = whileInFront(isReturn => void (isReturn && renew(true)))

  return {
    name,
    // Meanwhile the failed one still has another way.
    broadcast: (event, payload) => channel.broadcast(event, payload),
    track: entry => channel.track(entry),
    leave: () => {
      stopWatching()
      stopLooking()
      stopWaiting?.()
      channel.leave()
    },
  }
}
