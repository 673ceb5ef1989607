import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication'
import { isAndroid } from './platform'

export interface AppleButtonProps {
  onPress: () => void
  height: number
}

/** The system's own button, as its maker asks for; phones without Apple's sign-in show none. */
export const AppleButton = ({ onPress, height }: AppleButtonProps) =>
  isAndroid ? null : (
    <AppleAuthenticationButton
      buttonType={AppleAuthenticationButtonType.CONTINUE}
      buttonStyle={AppleAuthenticationButtonStyle.BLACK}
      cornerRadius={height / 2}
      style={{ width: '100%', height }}
      onPress={onPress}
    />
  )
