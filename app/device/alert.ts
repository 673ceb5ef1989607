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

export const showAlert = ({
  title,
  message,
  buttons,
  cancelable = buttons.every(({ onPress }) => !onPress),
}: AlertContent) => Alert.alert(title, message, [...buttons], { cancelable })
