import type { AppStateName } from './appState.ts'

export function onAppState(listener: (state: AppStateName) => void): () => void {
  const hear = () => listener(document.hidden ? 'background' : 'active')
  document.addEventListener('visibilitychange', hear)
  return () => document.removeEventListener('visibilitychange', hear)
}

export function onBlur(listener: () => void): () => void {
  window.addEventListener('blur', listener)
  return () => window.removeEventListener('blur', listener)
}
