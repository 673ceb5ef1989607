import { StyleSheet, View } from 'react-native'
import { ListingCardSkeleton } from '../../components/listings/ListingCardSkeleton.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { avatarSize } from './ProfileAvatar.tsx'
import { ProfileSheet, rise } from './ProfileSheet.tsx'

const { COLORS } = materialTheme

/** A page of which nothing is known yet. */
export const ProfileSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.page}>
    <ProfileSheet>
      <View style={styles.identity}>
        <View style={styles.picture}>
          <Skeleton round height={avatarSize} />
        </View>
        <Skeleton width={140} height={28} />
        <Skeleton width={170} />
        <Skeleton width={210} />
        <Skeleton width={110} />
        <Skeleton width={142} height={38} radius={19} />
      </View>
      <View style={styles.bio}>
        <Skeleton />
        <Skeleton width="70%" />
      </View>
    </ProfileSheet>
    <ListsSkeleton />
  </View>
)

/** The plants and the reviews of somebody who is known already. */
export const ListsSkeleton = () => (
  <View style={styles.lists}>
    <Skeleton width={180} height={22} />
    <View style={styles.plants}>
      <ListingCardSkeleton layout="column" />
      <ListingCardSkeleton layout="column" />
    </View>
    <Skeleton width={120} height={22} />
    {[90, 75, 50].map(width => (
      <Skeleton key={width} width={`${width}%`} height={14} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  // The sheet's black ground goes on above it, where the way out is.
  page: { flex: 1, overflow: 'hidden' },
  identity: { alignItems: 'center', gap: BASE / 2, paddingBottom: BASE },
  picture: { marginTop: -rise, borderRadius: avatarSize / 2, backgroundColor: COLORS.WHITE },
  bio: { paddingVertical: BASE, gap: BASE / 2 },
  lists: { paddingHorizontal: BASE, gap: BASE },
  plants: { marginHorizontal: -BASE, flexDirection: 'row', justifyContent: 'space-between' },
})
