import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../Button.tsx'
import { useBottomRoom } from '../hooks/useBottomRoom.ts'
import { BASE } from '../theme.ts'

/** The way on from a calendar, below all that can be chosen. */
export const CalendarFooter = (button: Pick<ButtonProps, 'title' | 'disabled' | 'icon' | 'iconRight' | 'onPress'>) => {
  const room = useBottomRoom()
  return (
    <View style={[styles.footer, room]}>
      <Button {...button} />
    </View>
  )
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 } })
