import { StyleSheet, View } from 'react-native'
import Svg from 'react-native-svg'
import { greens } from '../../components/ui/pictures/greens.ts'
import { KlarnaMark } from '../../components/ui/pictures/KlarnaMark.tsx'
import { Leaf } from '../../components/ui/pictures/Leaf.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { mid, soft, pale } = greens

/** What shows offer to buyers: to pay in parts. */
export const PayLater = () => (
  <View style={styles.mark}>
    <Svg aria-hidden width={90} height={30} viewBox="0 0 90 30">
      <Leaf at={[45, 32]} turn={-48} length={34} halves={[mid, soft]} />
      <Leaf at={[45, 32]} turn={48} length={34} halves={[soft, pale]} />
      <Leaf at={[45, 32]} length={31} halves={[mid, soft]} />
    </Svg>
    <KlarnaMark width={104} height={34} />
    <AppText center size={12} color={materialTheme.COLORS.PALE} style={styles.words}>
      {t('screen:checkout:KlarnaCta')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({ mark: { marginTop: 'auto', alignItems: 'center' }, words: { marginTop: BASE / 2 } })
