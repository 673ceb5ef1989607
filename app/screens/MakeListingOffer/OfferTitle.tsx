import { View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { FormTitle } from '../../components/ui/text/FormTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'

interface Props {
  listingId: string
  /** What it costs as things stand. */
  price?: Money
}

export const OfferTitle = ({ listingId, price }: Props) => {
  const title = useSelector(selectTitle(listingId))
  return (
    <View style={{ marginBottom: BASE / 2 }}>
      <FormTitle start={t('screen:listing:MakeYour')} strong={t('screen:listing:Offer')} />
      <AppText bold color={materialTheme.COLORS.PRIMARY}>
        {[title, formatMoney(price)].filter(Boolean).join(' • ')}
      </AppText>
    </View>
  )
}
