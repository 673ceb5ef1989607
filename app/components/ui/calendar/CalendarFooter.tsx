import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../Button.tsx'
import { useBottomRoom } from '../hooks/useBottomRoom.ts'
import { AppText } from '../text/AppText.tsx'
import { BASE } from '../theme.ts'

interface Props extends Pick<ButtonProps, 'title' | 'disabled' | 'icon' | 'iconRight' | 'onPress'> {
  /** What pressing it means beside that. */
  note?: string
}

/** The way on from a calendar, below all that can be chosen. */
export const CalendarFooter = ({ note, ...button }: Props) => {
  const room = useBottomRoom()
  return (
    <View style={[styles.footer, room]}>
      {note && (
        <AppText center muted size={12}>
          {note}
        </AppText>
      )}
      <Button {...button} />
    </View>
  )
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: BASE, paddingTop: BASE / 2, gap: BASE / 2 } })
