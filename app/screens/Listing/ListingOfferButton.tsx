import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { NewBadge } from '../../components/ui/NewBadge.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId, selectCurrentUserOffer } from '../../store/listings/listingSelectors.ts'

interface Props {
  listingId: string
  /** There is something left to make an offer for. */
  isEnabled: boolean
}

/** Leads to a new offer, or to the chat about the one that this person made already. */
export const ListingOfferButton = ({ listingId, isEnabled }: Props) => {
  const recipientId = useSelector(selectAuthorId(listingId))
  const offer = useSelector(selectCurrentUserOffer(listingId))

  const open = () =>
    offer
      ? navigate('Messenger', { txId: offer.transactionId, listingId, recipientId, asUserType: 'customer' })
      : navigate('MakeListingOffer', { listingId })

  return (
    <View style={styles.part}>
      <Button secondary height={48} title={t('screen:listing:Offer')} disabled={!isEnabled} onPress={open} />
      {isEnabled && (
        <View style={styles.badge}>
          <NewBadge />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  part: { flex: 1 },
  badge: { position: 'absolute', top: -10, left: 5, pointerEvents: 'none' },
})
