import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectViewCount } from '../../store/listings/listingSelectors.ts'
import { onPhotos } from './onPhotos.ts'

/** How often the plant was looked at. It leaves with the photos: over the page it would cover what one reads. */
export const ViewCount = ({ listingId }: { listingId: string }) => {
  const views = useSelector(selectViewCount(listingId))
  if (!views) return null
  return (
    <View style={styles.badge}>
      <Icon aria-label={t('screen:listing:Views')} family="Feather" name="eye" />
      <AppText bold>{views}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    // Above the dots.
    bottom: 2.75 * BASE,
    paddingVertical: 4,
    paddingLeft: 12,
    paddingRight: BASE / 2,
    gap: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopLeftRadius: BASE,
    borderBottomLeftRadius: BASE,
    ...onPhotos,
    pointerEvents: 'none',
  },
})
