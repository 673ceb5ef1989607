import { StyleSheet } from 'react-native'
import { Button } from '../../components/Button.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId, selectListingPrice } from '../../store/listingSelectors.ts'

export const ListingAuctionActions = ({ listingId }: { listingId: string }) => {
  const authorId = useSelector(selectAuthorId(listingId))
  const price = useSelector(selectListingPrice(listingId))
  return (
    <Button
      height={48}
      title={t('screen:listing:PlaceBid')}
      onPress={() => navigate('BidListing', { authorId, listingId, price })}
      containerStyle={styles.button}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
