import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE } from '../../ui/theme.ts'
import { useIsModerator } from '../channel/useModeration.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { LiveStoreList } from './LiveStoreList.tsx'
import { LiveStoreTabs } from './LiveStoreTabs.tsx'
import { PinButton } from './PinButton.tsx'
import { PinnedListingCard } from './PinnedListingCard.tsx'
import { useStoreTabs } from './storeTabs.ts'

interface Props {
  liveId: string
}

/** What a show sells, for its viewers. Moderators bring plants on screen from here. */
export const LiveStoreSheet = ({ liveId }: Props) => {
  const { storeModal, closeStoreModal } = useUserPaymentSettings()
  const isModerator = useIsModerator()
  const tabs = useStoreTabs()
  return (
    <ScreenSheet aria-label={t('screen:live:LiveStore')} top={200} isOpen={storeModal} close={closeStoreModal}>
      <View style={styles.header}>
        <AppText p semiBold role="heading">
          {t('screen:live:LiveStore')}
        </AppText>
        {isModerator && <PinnedListingCard />}
      </View>
      <LiveStoreTabs {...tabs} />
      <LiveStoreList liveId={liveId} tabs={tabs} Action={isModerator ? PinButton : undefined} />
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({ header: { paddingHorizontal: BASE, gap: BASE / 2 } })
