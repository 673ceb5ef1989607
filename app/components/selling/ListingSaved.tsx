import { StyleSheet } from 'react-native'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { Button } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { SuccessBanner } from '../ui/SuccessBanner.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

/** Says so on the page of its editor, and leads to its own. */
export const ListingSaved = ({ listingId }: { listingId?: string }) => (
  <SuccessBanner
    style={styles.banner}
    icon={<Icon family="Feather" name="check" size={45} color={materialTheme.COLORS.SUCCESS} />}
    text={t('screen:listing:EditListingSaved')}
    actionsBlock={
      listingId && (
        <Button
          clear
          title={t('screen:listing:SeeListing')}
          onPress={() => push('Listing', { screen: 'Listing', params: { listingId } })}
        />
      )
    }
  />
)

const styles = StyleSheet.create({ banner: { marginTop: BASE } })
