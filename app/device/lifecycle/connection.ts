import { addNetworkStateListener, NetworkStateType } from 'expo-network'

const listeners = new Set<(isConnected: boolean) => void>()
let isReached = true
addNetworkStateListener(({ type, isInternetReachable = false }) => {
  if (type === NetworkStateType.UNKNOWN || isInternetReachable === isReached) return
  isReached = isInternetReachable
  listeners.forEach(tell => tell(isReached))
})

export const isConnected = () => isReached

/** Tells each time when the phone loses the internet, and when it reaches it again. */
export function onConnection(listener: (isConnected: boolean) => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
