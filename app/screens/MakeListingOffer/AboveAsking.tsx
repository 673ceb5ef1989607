import { View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice, selectListingType } from '../../store/listings/listingSelectors.ts'

interface Props {
  listingId: string
  offered?: Money
}

/** Its seller may have lowered the price meanwhile: nobody needs to offer more. */
export const AboveAsking = ({ listingId, offered }: Props) => {
  const price = useSelector(selectListingPrice(listingId))
  // Whoever goes on after an auction names more than its last bid.
  const isAuction = useSelector(selectListingType(listingId)) === 'auction'
  const isAbove = !isAuction && price && offered && offered.amount > price.amount
  return (
    <View role="status" aria-live="polite">
      {isAbove && (
        <AppText color={materialTheme.COLORS.URGENT}>
          {t('screen:listing:AboveAsking', { amount: formatMoney(price) })}
        </AppText>
      )}
    </View>
  )
}
