import { addNetworkStateListener } from 'expo-network'

/** Tells each time when the phone reaches the internet again. */
export function onConnected(listener: () => void): () => void {
  let wasReached = true
  const subscription = addNetworkStateListener(({ isInternetReachable: isReached = false }) => {
    if (isReached && !wasReached) listener()
    wasReached = isReached
  })
  return () => subscription.remove()
}
