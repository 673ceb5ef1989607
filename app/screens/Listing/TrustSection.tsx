import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { KlarnaMark } from '../../components/ui/pictures/KlarnaMark.tsx'
import { LeafInCircle } from '../../components/ui/pictures/LeafInCircle.tsx'
import { LockedShield } from '../../components/ui/pictures/LockedShield.tsx'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { TrustItem } from './TrustItem.tsx'

const { COLORS } = materialTheme
const size = 24
const { supportEmail: email, exportPartner: name } = settings

const items = [
  {
    icon: <Icon family="FontAwesome" name="cc-stripe" size={size} color={COLORS.STRIPE} />,
    title: t('screen:listing:Trust:StripeTitle'),
    content: t('screen:listing:Trust:StripeContent'),
  },
  {
    icon: <KlarnaMark width={50} height={25} />,
    title: t('screen:listing:KlarnaDetailsTitle'),
    content: t('screen:listing:KlarnaDetailsContent'),
    isKlarna: true,
  },
  {
    icon: <LeafInCircle size={size} />,
    title: t('screen:listing:Trust:PlantTitle'),
    content: t('screen:listing:Trust:PlantContent'),
  },
  {
    icon: <LockedShield size={size} />,
    title: t('screen:listing:Trust:AuctionTitle'),
    content: t('screen:listing:Trust:AuctionContent'),
  },
  {
    icon: <Icon family="Feather" name="globe" size={size} color={COLORS.TRUE_BLACK} />,
    title: t('screen:listing:Trust:WorldTitle'),
    content: t('screen:listing:Trust:WorldContent', { name }),
  },
]

/** Why one can buy here without fear. */
export const TrustSection = ({ canPayWithKlarna }: { canPayWithKlarna: boolean }) => (
  <View style={styles.box}>
    <WordmarkLogo width={120} height={50} style={styles.logo} />
    <AppText bold role="heading">
      {t('screen:listing:Trust:Title')}
    </AppText>
    <AppText>{t('screen:listing:Trust:Intro', { email })}</AppText>
    <View>
      {items
        .filter(item => canPayWithKlarna || !item.isKlarna)
        .map(({ icon, title, content }, place) => (
          <Fragment key={title}>
            {place > 0 && <View style={styles.divider} />}
            <TrustItem icon={icon} title={title}>
              {content}
            </TrustItem>
          </Fragment>
        ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: {
    marginVertical: BASE,
    paddingHorizontal: BASE,
    paddingBottom: BASE / 2,
    gap: BASE / 2,
    borderWidth: 1,
    borderColor: COLORS.BLACK,
    borderRadius: 5,
  },
  logo: { alignSelf: 'center' },
  divider: { height: 2, backgroundColor: COLORS.GREY },
})
