import { View, StyleSheet } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { AudienceList } from './AudienceList.tsx'

/** Who is in the room. */
export const LiveAudienceSheet = () => {
  const { usersModal, closeUsersModal } = useLive()
  return (
    <ScreenSheet
      aria-label={t('screen:live:Audience')}
      top={200}
      rest={340}
      ground={materialTheme.COLORS.NIGHT}
      isOpen={usersModal}
      close={closeUsersModal}
    >
      <View style={styles.list}>
        <AudienceList />
      </View>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
