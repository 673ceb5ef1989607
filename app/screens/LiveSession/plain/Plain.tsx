/*
 * Stacks the plain sections under each other, with the show first and the plants last. The plant
 * on screen is left out for the host, who gets the other two sections.
 */
import { StyleSheet, View } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { OnScreen } from './OnScreen.tsx'
import { Plants } from './Plants.tsx'
import { Show } from './Show.tsx'

/** Plain controls for what the room itself does not have yet. */
export const Plain = () => {
  const { isHost } = useOpenShow()
  return (
    <View style={styles.plain}>
      <Show />
      {!isHost && <OnScreen />}
      <Plants />
    </View>
  )
}

const styles = StyleSheet.create({ plain: { padding: BASE, backgroundColor: materialTheme.COLORS.WHITE } })
