/*
 * A text row that calls onPress when tapped. When disabled it passes that on to Tap and fades to
 * 0.4, while its height of at least 48 keeps it easy to hit.
 */
import { StyleSheet } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

interface Props {
  title: string
  disabled?: boolean
  onPress: () => void
}

/** Leads to the fields of a new card. */
export const AddCardRow = ({ title, disabled, onPress }: Props) => (
  <Tap disabled={disabled} style={[styles.row, disabled && styles.disabled]} onPress={onPress}>
    <AppText bold size={14} color={materialTheme.COLORS.PRIMARY}>
      {title}
    </AppText>
  </Tap>
)

const styles = StyleSheet.create({ row: { minHeight: 48, justifyContent: 'center' }, disabled: { opacity: 0.4 } })
