import { StyleSheet, View } from 'react-native'
import { coverRadius } from '../../components/live/cards/LiveSessionCover.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { t } from '../../i18n/t.ts'
import { dotsHeight } from './HeroDots.tsx'
import { useHeroHeight, useHeroSide } from './heroSizes.ts'

/** In the place of the card in the middle. */
export const HeroSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.slot}>
    <Skeleton width={useHeroSide()} height={useHeroHeight()} radius={coverRadius} />
  </View>
)

const styles = StyleSheet.create({ slot: { alignItems: 'center', paddingBottom: dotsHeight } })
