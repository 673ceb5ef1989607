import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

const entries = () => (history.state as { screens?: number } | null)?.screens ?? 0

/** Pages that were opened in a frame have entries as well. Only the newer way back knows which ones are ours. */
function rewind(steps: number) {
  const ours = (window as { navigation?: Navigation }).navigation
  if (!ours?.currentEntry) return history.go(-steps)
  const goal = ours.entries()[ours.currentEntry.index - steps]
  if (goal) ours.traverseTo(goal.key).committed?.catch(() => {})
}

/** What lies open over the screens goes before them. */
const covers: (() => void)[] = []
let follow = () => {}

/**
 * The browser's back button and the Escape key take away one screen after the other, as a phone's back button does.
 * For each screen there is an entry in the page's history; `follow` brings them in line whenever screens change.
 */
export function takeBackButton(screensBehind: () => number, goBackAScreen: () => void) {
  let isRewinding = false
  const behind = () => screensBehind() + covers.length
  const goBack = () => {
    // An open question takes it as it takes the Escape key, and keeps the screen that it is about.
    const question = [...document.querySelectorAll('dialog.alert[open]')].at(-1)
    if (question) question.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }))
    else (covers.pop() ?? goBackAScreen)()
  }

  follow = () => {
    const surplus = entries() - behind()
    if (isRewinding || surplus === 0) return
    for (let missing = -surplus; missing > 0; missing--) history.pushState({ screens: entries() + 1 }, '')
    if (surplus > 0) {
      isRewinding = true
      rewind(surplus)
    }
  }
  const moved = () => {
    if (!isRewinding) for (let left = behind() - entries(); left > 0; left--) goBack()
    isRewinding = false
    follow()
  }
  const press = (event: KeyboardEvent) => {
    // A key that is held means one step.
    if (event.key === 'Escape' && !event.defaultPrevented && !event.repeat) goBack()
  }
  /** Text fields keep their keys from the page: it listens before them, and acts after them. */
  const pressInField = (event: KeyboardEvent) => {
    if (event.isComposing || !(event.target as Element).matches?.(':read-write')) return
    const open = behind()
    // Dialogs also close by themselves, when the key comes up: that may be sooner.
    setTimeout(() => behind() === open && press(event))
  }

  window.addEventListener('popstate', moved)
  window.addEventListener('keydown', press)
  window.addEventListener('keydown', pressInField, true)
  return {
    follow,
    release() {
      window.removeEventListener('popstate', moved)
      window.removeEventListener('keydown', press)
      window.removeEventListener('keydown', pressInField, true)
    },
  }
}

/** The back button and the Escape key close what is open before they leave its screen. */
export function useBackToClose(isOpen: boolean, close: () => void) {
  const onBack = useEffectEvent(close)
  useEffect(() => {
    if (!isOpen) return
    const cover = () => onBack()
    covers.push(cover)
    follow()
    return () => {
      if (covers.includes(cover)) covers.splice(covers.indexOf(cover), 1)
      follow()
    }
  }, [isOpen])
}

/** The same for what lies open within a screen: another may lie over it. */
export const useBackWithin = (isOpen: boolean, close: () => void) => useBackToClose(useIsFocused() && isOpen, close)
