import { StyleSheet, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { LiveStore } from '../../../components/live/store/LiveStore.tsx'
import { PinButton } from '../../../components/live/store/PinButton.tsx'
import { PinnedListingCard } from '../../../components/live/store/PinnedListingCard.tsx'
import { useStoreTabs } from '../../../components/live/store/storeTabs.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useHostTools } from './HostToolsProvider.tsx'

/** All that the show sells: from here the host brings a plant on screen, or adds one. */
export const HostStoreSheet = () => {
  const { liveId } = useLive()
  const { storeModal, closeStoreModal, openAddQuickPlantListingModal } = useHostTools()
  const tabs = useStoreTabs()
  const myId = useSelector(selectCurrentUserId)
  const add = () => {
    closeStoreModal()
    openAddQuickPlantListingModal()
  }
  return (
    <ScreenSheet aria-label={t('screen:live:MyStore')} top={200} isOpen={storeModal} close={closeStoreModal}>
      <View style={styles.header}>
        <View style={styles.title}>
          <AppText p semiBold role="heading">
            {t('screen:live:MyStore')}
          </AppText>
          <Tap aria-label={t('screen:live:AddPlantTitle')} style={styles.add} onPress={add}>
            <Icon family="Feather" name="plus" size={24} color={materialTheme.COLORS.PRIMARY} />
          </Tap>
        </View>
        <PinnedListingCard />
      </View>
      <LiveStore liveId={liveId} tabs={tabs} Action={PinButton} hostId={myId} />
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: BASE, gap: BASE / 2 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
})
