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
  /** Whether it may be left without a choice. */
  readonly cancelable?: boolean
}

export const showAlert = ({ title, message, buttons, cancelable = false }: AlertContent) =>
  Alert.alert(title, message, [...buttons], { cancelable })
