import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import { StyleSheet } from 'react-native'
import { Tap } from '../components/ui/Tap.tsx'

/** One tab. The open one stands on a dark ground: its light green would be lost on white. */
export const TabButton = ({ style, onPress, onLongPress, children, ...rest }: BottomTabBarButtonProps) => (
  <Tap
    role={rest.role}
    aria-label={rest['aria-label']}
    aria-selected={rest['aria-selected']}
    onPress={onPress}
    onLongPress={onLongPress}
    style={[style, styles.tab]}
  >
    {children}
  </Tap>
)

const styles = StyleSheet.create({
  tab: { marginVertical: 3, marginHorizontal: 2, padding: 2, justifyContent: 'center', borderRadius: 12 },
})
