import { StyleSheet } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

/** Leads to the show in which the plant is auctioned, or to where one waits for it. */
export const ListingShowButton = ({ liveId }: { liveId: string }) => (
  <Button
    height={48}
    title={t('screen:live:JoinShow')}
    onPress={() => navigate('LiveSession', { liveId })}
    containerStyle={styles.button}
  />
)

const styles = StyleSheet.create({ button: { flex: 1 } })
