import { Alert } from 'react-native'
import { onceInFront } from './lifecycle/inFront'
import { isAndroid } from './platform'

export interface AlertButton {
  readonly text: string
  readonly style?: 'default' | 'cancel' | 'destructive'
  readonly onPress?: () => void
}
export interface AlertContent {
  readonly title: string
  readonly message?: string
  readonly buttons: readonly AlertButton[]
  /**
   * Whether it may be left without a choice; by default where none leads anywhere. "byBack" means by the back button or
   * the Escape key, and not by a tap beside it, which only Android takes for the same.
   */
  readonly cancelable?: boolean | 'byBack'
}

const open = new Set<object>()
/** Whether a question stands open. */
export const isAsking = () => open.size > 0

/** Android has one dialog at a time: those that another one pushed aside come back after it. */
const aside: (() => void)[] = []

export function showAlert({
  title,
  message,
  buttons,
  cancelable = buttons.every(({ onPress }) => !onPress),
}: AlertContent) {
  const question = {}
  const end = () => {
    open.delete(question)
    aside.pop()?.()
  }
  const ending = buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress() {
      end()
      onPress?.()
    },
  }))
  const ask = () => {
    if (isAndroid) open.clear()
    open.add(question)
    const onDismiss = () => (open.has(question) ? end() : void aside.push(ask))
    Alert.alert(title, message, ending, { cancelable: cancelable !== false, onDismiss })
  }
  // Android would never show what is to open while the app is away.
  onceInFront(ask)
}
