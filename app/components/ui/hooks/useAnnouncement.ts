import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'
import { isAndroid } from '../../../device/platform'

const announce = (text: string) => {
  if (!isAndroid && text) AccessibilityInfo.announceForAccessibility(text)
}

/**
 * Has iPhones say a text when it comes, and whenever it changes: they know no live regions. Everywhere else the view that
 * shows the text says it, by its `aria-live`.
 */
export function useAnnouncement(text = '') {
  useEffect(() => announce(text), [text])
}

let mistakes: string[] = []

/** The same for what is wrong with a field, unless a whole form is refused: each field would cut short the one before. */
export function useMistakeAnnouncement(mistake = '') {
  useEffect(() => {
    if (!mistake) return
    mistakes.push(mistake)
    // All fields of a form are drawn together.
    void Promise.resolve().then(() => {
      if (mistakes.length === 1) announce(mistake)
      mistakes = []
    })
  }, [mistake])
}
