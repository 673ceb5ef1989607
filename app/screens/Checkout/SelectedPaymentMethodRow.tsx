import { StyleSheet } from 'react-native'
import { MaskedCardNumber } from '../../components/buying/MaskedCardNumber.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { ChosenCard } from '../../navigation/routes.ts'

const { COLORS } = materialTheme

interface Props {
  paymentMethod: ChosenCard
  onPress: () => void
}

/** What pays; a tap chooses another. */
export const SelectedPaymentMethodRow = ({ paymentMethod: { card }, onPress }: Props) => (
  <Tap style={styles.row} onPress={onPress}>
    <MaskedCardNumber brandName={String(card.brand)} last4={String(card.last4 ?? card.last4Digits ?? '')} />
    <AppText bold size={13} color={COLORS.INFO}>
      {t('screen:form:Edit')}
    </AppText>
  </Tap>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    gap: BASE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLORS.BORDER_COLOR,
  },
})
