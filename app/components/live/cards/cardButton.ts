import { StyleSheet } from 'react-native'
import { materialTheme } from '../../ui/theme.ts'

const styles = StyleSheet.create({
  button: {
    borderRadius: 10,
    shadowColor: materialTheme.COLORS.TRUE_BLACK,
    shadowOpacity: 0.25,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
    elevation: 3,
  },
})

/** What a button beside the words of a show looks like. */
export const cardButton = { height: 45, fontSize: 15, noPadding: true, buttonStyle: styles.button } as const
