import { isConnected, onConnection } from '../lifecycle/connection'
import { whileInFront } from '../lifecycle/inFront'
import { pauseAfter } from '../lifecycle/keepTrying'
import { retryLater } from '../lifecycle/retryLater'
import { type Channel, type ChannelListeners, openChannel } from './channel.ts'

interface Keeping extends Required<Omit<ChannelListeners, 'onStatus'>> {
  /** Each time: others have been heard only since then. The answer is whether the channel is of use. */
  readonly onJoined: (channel: Channel) => Promise<boolean>
  /** From now on others are not heard, until the next join. */
  readonly onLost: () => void
  /** A channel has failed: whether it gets another. */
  readonly mayRenew: () => boolean
}

/** A moment in which the device notices that it is the network that is gone. */
const moment = 500

/**
 * Stays on a channel until it is left: one that fails gives way to a new one. Where the network or the app was away, it
 * does so, too, as nobody knows what the old one has missed; only other failures ask whether they may.
 */
export function keepChannel(name: string, { onJoined, onLost, mayRenew, ...listeners }: Keeping) {
  /** The one that is heard. It stays until another has joined, so that the others see this device without a break. */
  let current: Channel
  let latest: Channel
  let pause = 0
  let stopWaiting: (() => void) | undefined
  let isExcused = false
  let isLeft = false

  const open = () => {
    const opened = openChannel(name, {
      onBroadcast: (...said) => {
        if (opened === current) listeners.onBroadcast(...said)
      },
      onPresence: present => {
        if (opened === current) listeners.onPresence(present)
      },
      onStatus: status => {
        if (status === 'joined') return void join(opened)
        if (opened === current) onLost()
        if (opened === latest) renew()
      },
    })
    return opened
  }

  /** One that has failed may come back by itself: of the two the first to join stays. */
  const join = async (joined: Channel) => {
    if (joined !== current && joined !== latest) return
    const others = [current, latest].filter(other => other !== joined)
    current = latest = joined
    pause = 0
    isExcused = false
    stopWaiting?.()
    stopWaiting = undefined
    const isOfUse = await onJoined(joined)
    others.forEach(other => other.leave())
    if (!isOfUse && joined === latest && !isLeft) renew()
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
      if (latest !== current) latest.leave()
      latest = open()
    })
  }

  current = latest = open()
  const stopWatching = onConnection(isThere => {
    if (isThere) return
    onLost()
    renew()
  })
  const stopLooking = whileInFront(isReturn => void (isReturn && renew(true)))

  return {
    /**
     * A channel that has failed still has another way. Without a network nothing may wait for one: a bid that its bidder
     * holds for lost would win.
     */
    broadcast: async (event: string, payload: object) => isConnected() && current.broadcast(event, payload),
    leave: () => {
      isLeft = true
      onLost()
      stopWatching()
      stopLooking()
      stopWaiting?.()
      latest.leave()
      current.leave()
    },
  }
}
