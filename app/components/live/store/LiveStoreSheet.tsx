import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE } from '../../ui/theme.ts'
import { useIsModerator } from '../channel/useModeration.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { BuyTags } from './BuyTags.tsx'
import { LiveStore } from './LiveStore.tsx'
import { PinButton } from './PinButton.tsx'
import { PinnedListingCard } from './PinnedListingCard.tsx'
import { useStoreTabs } from './storeTabs.ts'
import { usePlantState } from './usePlantState.ts'

interface Props {
  liveId: string
  /** Nothing is bought before the show: one only looks. */
  isFromWaitingScreen?: boolean
  withHostStore?: boolean
}

/** What a show sells, for its viewers. Moderators bring plants on screen from here. */
export const LiveStoreSheet = ({ liveId, isFromWaitingScreen = false, withHostStore = true }: Props) => {
  const { hostId, storeModal, closeStoreModal } = useUserPaymentSettings()
  const isModerator = useIsModerator()
  const tabs = useStoreTabs()
  const Action = isModerator ? PinButton : BuyAction
  return (
    <ScreenSheet aria-label={t('screen:live:LiveStore')} top={200} isOpen={storeModal} close={closeStoreModal}>
      <View style={styles.header}>
        <AppText p semiBold role="heading">
          {t('screen:live:LiveStore')}
        </AppText>
        {isModerator && <PinnedListingCard />}
      </View>
      <LiveStore
        liveId={liveId}
        tabs={tabs}
        Action={isFromWaitingScreen ? undefined : Action}
        hostId={withHostStore ? hostId : undefined}
        Sale={isFromWaitingScreen ? undefined : ShopSale}
      />
    </ScreenSheet>
  )
}

const BuyAction = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title, isAuction } = plant
  const isForSale = usePlantState(plant) === 'free' && !isAuction
  return isForSale ? <BuyTags listingId={listingId} title={title} /> : null
}

const ShopSale = (plant: { listingId: string; title?: string }) => <BuyTags isWide {...plant} />

const styles = StyleSheet.create({ header: { paddingHorizontal: BASE, gap: BASE / 2 } })
