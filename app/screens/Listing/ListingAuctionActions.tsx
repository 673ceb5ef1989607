import { StyleSheet } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

export const ListingAuctionActions = ({ listingId }: { listingId: string }) => (
  <Button
    height={48}
    title={t('screen:listing:PlaceBid')}
    onPress={() => navigate('BidListing', { listingId })}
    containerStyle={styles.button}
  />
)

const styles = StyleSheet.create({ button: { flexGrow: 1, flexShrink: 1, flexBasis: 110, width: 'auto' } })
