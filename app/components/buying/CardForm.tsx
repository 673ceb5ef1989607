import { StyleSheet } from 'react-native'
import { VendorCardFields } from '../../device/payments/VendorCardFields'
import type { EnteredCard } from '../../domain/buying/cardEntry.ts'
import { fontRegular, materialTheme } from '../ui/theme.ts'
import { CardFields } from './CardFields.tsx'

const { COLORS } = materialTheme

interface Props {
  /** Told when all fields are right, and when they no longer are. */
  onChange: (card?: EnteredCard) => void
  /** The last field was left by the Enter key. */
  onSubmit?: () => void
}

/** Where a card is entered. */
export const CardForm = ({ onChange, onSubmit }: Props) =>
  VendorCardFields ? (
    <VendorCardFields
      onChange={isComplete => onChange(isComplete ? {} : undefined)}
      cardStyle={look}
      style={styles.vendor}
    />
  ) : (
    <CardFields onChange={onChange} onSubmit={onSubmit} />
  )

const look = {
  backgroundColor: COLORS.WHITE,
  borderColor: COLORS.INPUT,
  borderWidth: 1,
  borderRadius: 5,
  textColor: COLORS.BLACK,
  placeholderColor: COLORS.MUTED,
  textErrorColor: COLORS.ERROR,
  cursorColor: COLORS.PRIMARY,
  fontFamily: fontRegular,
}

// As high as the vendor draws four lines; less would cut the last one off.
const styles = StyleSheet.create({ vendor: { width: '100%', height: 280 } })
