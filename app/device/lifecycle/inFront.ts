import { onAppState } from './appState'

let isInFront = true
onAppState(state => {
  if (state !== 'inactive') isInFront = state === 'active'
})

/** At once, or as soon as the app is back. */
export function onceInFront(act: () => void) {
  if (isInFront) return act()
  const stop = onAppState(() => {
    if (!isInFront) return
    stop()
    act()
  })
}

/** Begins at once, and again at each return of the app; what `begin` gives back ends it in the background. */
export function whileInFront(begin: (isReturn: boolean) => (() => void) | undefined): () => void {
  let isRunning = isInFront
  let end = isRunning ? begin(false) : undefined
  const rest = () => {
    const last = end
    end = undefined
    last?.()
  }
  const stop = onAppState(() => {
    if (isRunning === isInFront) return
    isRunning = isInFront
    if (isRunning) end = begin(true)
    else rest()
  })
  return () => {
    stop()
    rest()
  }
}
