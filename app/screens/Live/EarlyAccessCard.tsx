import { StyleSheet, View } from 'react-native'
import { coverRadius } from '../../components/live/cards/LiveSessionCover.tsx'
import { EarlyAccessPicture } from '../../components/ui/pictures/EarlyAccessPicture.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { dotsHeight } from './HeroDots.tsx'
import { useHeroHeight, useHeroSide } from './heroSizes.ts'

const { PRIMARY, SECONDARY, TRUE_BLACK } = materialTheme.COLORS

/** Where there is no show to see, there is room for another host. */
export const EarlyAccessCard = () => (
  <View style={[styles.card, { width: useHeroSide(), minHeight: useHeroHeight() }]}>
    <EarlyAccessPicture width={270} height={202} />
    <Button
      title={t('screen:live:requestEarlyAccessButton')}
      width={300}
      height={48}
      primaryColor={SECONDARY}
      primaryTextColor={PRIMARY}
      onPress={() => navigate('LiveBetaNeedPermission')}
    />
  </View>
)

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * BASE,
    marginBottom: dotsHeight,
    padding: BASE,
    borderRadius: coverRadius,
    backgroundColor: TRUE_BLACK,
  },
})
