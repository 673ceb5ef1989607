import { StyleSheet, View } from 'react-native'
import { KlarnaMark } from '../../components/ui/pictures/KlarnaMark.tsx'
import { UpsMark } from '../../components/ui/pictures/UpsMark.tsx'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { openUrl } from '../../device/links/openUrl'
import { logPartnerSection } from '../../device/monitoring/analytics'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { TileGrid } from './TileGrid.tsx'

const { COLORS } = materialTheme

const partners = [
  { name: 'UPS', url: settings.carrierSiteUrl, ground: COLORS.GREY, logo: <UpsMark width={72} /> },
  { name: 'Klarna', url: settings.payLaterSiteUrl, ground: COLORS.KLARNA, logo: <KlarnaMark width={84} height={40} /> },
  {
    name: 'Fernquill',
    url: settings.instagramProfileUrl,
    ground: COLORS.SECONDARY_LIGHT,
    logo: <WordmarkLogo width={90} height={20} />,
  },
] as const

const open = ({ name, url }: (typeof partners)[number]) => {
  logPartnerSection(name)
  openUrl(url)
}

export const OfficialPartners = () => (
  <TileGrid title={t('screen:home:OfficialPartnersSectionTitle')} items={partners} onPress={open}>
    {({ ground, logo }, size) => <View style={[styles.tile, { height: size, backgroundColor: ground }]}>{logo}</View>}
  </TileGrid>
)

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 25 } })
