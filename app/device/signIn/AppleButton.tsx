import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication'

export interface AppleButtonProps {
  onPress: () => void
  height: number
}

/** The system's own button, as its maker asks for; only phones with `hasAppleSignIn` have it. */
export const AppleButton = ({ onPress, height }: AppleButtonProps) => (
  <AppleAuthenticationButton
    buttonType={AppleAuthenticationButtonType.CONTINUE}
    buttonStyle={AppleAuthenticationButtonStyle.BLACK}
    cornerRadius={height / 2}
    style={{ width: '100%', height }}
    onPress={onPress}
  />
)
