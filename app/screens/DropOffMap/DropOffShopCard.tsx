import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { showWay } from '../../device/maps/directions'
import type { shops } from '../../domain/discovery/shops.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'

const { COLORS } = materialTheme

/** What one gets there, and the way. */
export const DropOffShopCard = ({ name, description, location }: (typeof shops)[number]) => (
  <View style={[layoutStyles.shadow, styles.card]}>
    <Picture source={settings.dropOffPictureUrl} contentFit="contain" style={styles.logo} />
    <View style={styles.words}>
      <AppText bold size={16} numberOfLines={1}>
        {name}
      </AppText>
      <AppText numberOfLines={5}>{description}</AppText>
      <Tap role="link" style={styles.link} onPress={() => showWay(name, location[1], location[0])}>
        <AppText bold color={COLORS.PRIMARY}>
          {t('screen:form:GetDirections')}
        </AppText>
        <Icon family="Feather" name="arrow-right" size={18} color={COLORS.PRIMARY} />
      </Tap>
    </View>
  </View>
)

const styles = StyleSheet.create({
  card: { flex: 1, flexDirection: 'row', borderRadius: BASE, overflow: 'hidden' },
  // In large type the words need its room.
  logo: { width: 140, flexShrink: 1 },
  words: { flex: 1, minWidth: 110, padding: BASE / 2, gap: BASE / 4 },
  link: { minHeight: 44, marginTop: 'auto', flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
})
