import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLockedFocus } from '../../../device/input/lockedFocus'

interface Props {
  isLocked: boolean
  style?: StyleProp<ViewStyle>
  children: React.ReactNode
}

/** Fields that nobody can change while what they say is on its way. */
export const Locked = ({ isLocked, style, children }: Props) => {
  const fields = useLockedFocus(isLocked)
  // Only browsers know this one; it keeps keys out, too.
  const reach = { inert: isLocked }
  return (
    <View ref={fields} {...reach} style={[style, isLocked && styles.locked]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ locked: { pointerEvents: 'none', opacity: 0.6 } })
