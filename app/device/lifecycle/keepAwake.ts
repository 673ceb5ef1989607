import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { whileInFront } from './inFront'

let holders = 0

/** Keeps the screen on until the function is called that this gives. Browsers let go of it with each hidden page. */
export function keepAwake() {
  holders += 1
  const tag = `fernquill ${holders}`
  return whileInFront(() => {
    // Browsers may refuse it, and some cannot.
    const asked = activateKeepAwakeAsync(tag).then(
      () => () => void deactivateKeepAwake(tag),
      () => () => {},
    )
    return () => void asked.then(letGo => letGo())
  })
}
