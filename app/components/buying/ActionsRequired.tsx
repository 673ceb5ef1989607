import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsShippedBySeller } from '../../store/listings/listingSelectors.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { cardsForm } from '../../store/users/currentUser.ts'
import { Button } from '../ui/Button.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'
import { useFreshPerson } from '../users/useFreshPerson.ts'
import { useBuyerNeeds } from './useBuyerNeeds.ts'
import { useChooseRate } from './useChooseRate.ts'

/**
 * What is still missing for a bid or a first offer, and the way to it; nothing where all is there. Another device may
 * have added it, or taken it away.
 */
export const ActionsRequired = ({ listingId }: { listingId: string }) => {
  useFreshPerson()
  const { hasRate, hasCard, isReady } = useBuyerNeeds(listingId)
  const chooseRate = useChooseRate(listingId)
  const isShippedBySeller = useSelector(selectIsShippedBySeller(listingId))
  const isSavingCard = useSelector(selectSubmission(cardsForm)).isLoading
  if (isReady) return null
  return (
    <View style={styles.actions}>
      <AppText bold>{t('screen:listing:BidRequirements')}</AppText>
      {!hasRate && (
        <Button
          secondary
          title={t(isShippedBySeller ? 'screen:listing:SaveShippingAddress' : 'screen:listing:SelectRate')}
          onPress={chooseRate}
        />
      )}
      {!hasCard && (
        <Button
          secondary
          title={t('screen:listing:SetPaymentMethod')}
          loading={isSavingCard}
          onPress={() => navigate('PaymentMethod', { quickAdd: true })}
        />
      )}
    </View>
  )
}

// At the bottom of the page, where it scrolls along: above a keyboard it would hide the field in use.
const styles = StyleSheet.create({ actions: { gap: BASE / 2, marginTop: 'auto' } })
