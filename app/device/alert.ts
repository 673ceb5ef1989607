import { Alert } from 'react-native'

export interface AlertButton {
  readonly text: string
  readonly style?: 'default' | 'cancel' | 'destructive'
  readonly onPress?: () => void
}
export interface AlertContent {
  readonly title: string
  readonly message?: string
  readonly buttons: readonly AlertButton[]
  /** Whether it may be left without a choice; by default where none leads anywhere. */
  readonly cancelable?: boolean
}

let open = 0
/** Whether a question stands open. */
export const isAsking = () => open > 0

export function showAlert({
  title,
  message,
  buttons,
  cancelable = buttons.every(({ onPress }) => !onPress),
}: AlertContent) {
  open += 1
  const gone = () => void (open -= 1)
  const counted = buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress() {
      gone()
      onPress?.()
    },
  }))
  Alert.alert(title, message, counted, { cancelable, onDismiss: gone })
}
