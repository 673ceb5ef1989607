const entries = () => (history.state as { screens?: number } | null)?.screens ?? 0

/**
 * The browser's back button and the Escape key take away one screen after the other, as a phone's back button does.
 * For each screen there is an entry in the page's history; `follow` brings them in line whenever screens change.
 */
export function takeBackButton(screensBehind: () => number, goBack: () => void) {
  let isRewinding = false

  const follow = () => {
    const surplus = entries() - screensBehind()
    if (isRewinding || surplus === 0) return
    for (let missing = -surplus; missing > 0; missing--) history.pushState({ screens: entries() + 1 }, '')
    if (surplus > 0) {
      isRewinding = true
      history.go(-surplus)
    }
  }
  const moved = () => {
    if (!isRewinding) for (let left = screensBehind() - entries(); left > 0; left--) goBack()
    isRewinding = false
    follow()
  }
  const press = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) goBack()
  }

  window.addEventListener('popstate', moved)
  window.addEventListener('keydown', press)
  return {
    follow,
    release() {
      window.removeEventListener('popstate', moved)
      window.removeEventListener('keydown', press)
    },
  }
}
