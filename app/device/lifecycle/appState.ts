import { AppState } from 'react-native'
import { isAndroid } from '../platform'

export type AppStateName = 'active' | 'inactive' | 'background'
const names: readonly string[] = ['active', 'inactive', 'background'] satisfies AppStateName[]

export function onAppState(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', state => {
    if (names.includes(state)) listener(state as AppStateName)
  })
  return () => subscription.remove()
}

/** The app lost the focus but may still be seen, as beneath the notification drawer. Only Android tells. */
export function onBlur(listener: () => void): () => void {
  const subscription = isAndroid ? AppState.addEventListener('blur', listener) : undefined
  return () => subscription?.remove()
}
