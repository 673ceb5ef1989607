import { useEffect } from 'react'
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

interface Props {
  isLocked: boolean
  style?: StyleProp<ViewStyle>
  children: React.ReactNode
}

/** Fields that nobody can change while what they say is on its way. */
export const Locked = ({ isLocked, style, children }: Props) => {
  useEffect(() => {
    if (isLocked) Keyboard.dismiss()
  }, [isLocked])
  // Only browsers know this one; it keeps keys out, too.
  const reach = { inert: isLocked }
  return (
    <View {...reach} style={[style, isLocked && styles.locked]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ locked: { pointerEvents: 'none', opacity: 0.6 } })
