import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { ReadMoreText } from '../../components/ui/text/ReadMoreText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectDescription, selectExtraListings, selectIsQuickSell } from '../../store/listings/listingSelectors.ts'
import { DescriptionWaiting } from './DescriptionWaiting.tsx'
import { useUnread } from './useUnread.ts'

/** What the seller writes; of an invoice, the names of its further plants. */
export const PlantDescription = ({ listingId }: { listingId: string }) => {
  const { isUnread, tryAgain } = useUnread(listingId)
  const description = useSelector(selectDescription(listingId))
  const extras = useSelector(selectExtraListings(listingId))
  const isInvoice = useSelector(selectIsQuickSell(listingId))

  if (isUnread) return <DescriptionWaiting tryAgain={tryAgain} />
  if (isInvoice ? extras.length === 0 : !description) return null
  if (!isInvoice)
    return (
      <View style={styles.block}>
        <ReadMoreText text={description} />
      </View>
    )
  return (
    <View style={styles.block}>
      <AppText p bold role="heading">
        {t('screen:listing:GroupListingDescription')}
      </AppText>
      {extras.map(({ title }, place) => (
        <AppText key={`${place} ${title}`} semiBold>
          {title}
        </AppText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ block: { paddingVertical: BASE / 2, gap: BASE / 4 } })
