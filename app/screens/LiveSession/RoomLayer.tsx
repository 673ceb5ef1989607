import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { BASE } from '../../components/ui/theme.ts'
import { KeyboardRoom } from '../../device/input/KeyboardRoom'

/** What stands over the picture, between the phone's edges and above its keyboard. */
export const RoomLayer = ({ children }: { children: React.ReactNode }) => {
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {}
  const room = { paddingTop: Math.max(top, BASE / 2), paddingBottom: Math.max(bottom, BASE) }
  return (
    <KeyboardRoom hasBar edge={room.paddingBottom - BASE / 2} style={styles.stand}>
      <View style={[styles.layer, room]}>{children}</View>
    </KeyboardRoom>
  )
}

/** The parts in which the layers of viewers and hosts are alike. */
export const layerStyles = StyleSheet.create({
  free: { flex: 1, pointerEvents: 'none' },
  // A keyboard takes from the chat first: its field and all below stay in view.
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-end', gap: BASE / 2, pointerEvents: 'box-none' },
  chat: { flex: 1, height: 320, maxHeight: '100%' },
})

const styles = StyleSheet.create({
  stand: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  layer: { flex: 1, paddingHorizontal: BASE / 2, pointerEvents: 'box-none' },
})
