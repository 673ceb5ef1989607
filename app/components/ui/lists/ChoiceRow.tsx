import { StyleSheet } from 'react-native'
import { label } from '../../../i18n/t.ts'
import { Tap, type TapProps } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

export interface ChoiceLook {
  /** A text key or a plain text. */
  text: string
  isWarning?: boolean
  isBold?: boolean
  /** At the left. */
  icon?: React.ReactNode
  /** At the right. */
  mark?: React.ReactNode
}

interface Props extends ChoiceLook, Omit<TapProps, 'style' | 'children'> {
  role: 'radio' | 'checkbox'
  isChosen: boolean
  /** The arrow keys stand on it. */
  isActive?: boolean
}

/** One row of a list to choose from. */
export const ChoiceRow = (props: Props) => {
  const { text, isWarning = false, isBold, icon, mark, isChosen, isActive = false, ...tap } = props
  return (
    <Tap {...tap} aria-checked={isChosen} style={[styles.row, isActive && styles.active]}>
      {icon}
      <AppText p bold={isBold} color={isWarning ? COLORS.ERROR : COLORS.BLACK} style={styles.text}>
        {label(text)}
      </AppText>
      {mark}
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    gap: BASE / 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.DEFAULT,
  },
  active: { backgroundColor: COLORS.SECONDARY_LIGHT },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
})
