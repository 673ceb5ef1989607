import { StyleSheet, View } from 'react-native'
import { isCurrentlyLive } from '../../domain/live/isLive.ts'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorInfo } from '../../store/listings/listingSelectors.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { Skeleton } from '../ui/Skeleton.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, lineHeightOf } from '../ui/theme.ts'
import { UserAvatar } from '../ui/UserAvatar.tsx'
import { IntlBadge } from './IntlBadge.tsx'
import { SellerRating } from './SellerRating.tsx'
import { StarterBadge } from './StarterBadge.tsx'
import { VerifiedBadge } from './VerifiedBadge.tsx'

interface Props {
  listingId: string
  /** Without the rating. */
  isSmall?: boolean
}

const sizes = {
  full: { avatar: 48, username: 16, more: 14 },
  small: { avatar: 40, username: 12, more: 11 },
}

/** Who sells a listing, in a line that opens their page. */
export const ListingSellerInfo = ({ listingId, isSmall = false }: Props) => {
  const { authorId, authorUsername, firstName, createdAt, ...seller } = useSelector(selectAuthorInfo(listingId))
  const record = useSelector(state => state.entities.users[authorId])
  const isLive = useClock(now => isCurrentlyLive(record, now))
  const size = sizes[isSmall ? 'small' : 'full']

  if (!record) {
    const heights = [size.username, size.more, size.more].map(lineHeightOf)
    return (
      <View style={styles.row}>
        <Skeleton round height={size.avatar} />
        <View style={styles.texts}>
          {heights.map((height, line) => (
            <View key={line} style={{ height, justifyContent: 'center' }}>
              <Skeleton height={height * 0.6} width={130 - 20 * line} />
            </View>
          ))}
        </View>
      </View>
    )
  }

  const since = createdAt && t('screen:user:MemberFrom', { dateResume: createdAt.getFullYear() })
  return (
    <Tap style={styles.row} onPress={() => push('ProfileModal', { userId: authorId })}>
      <UserAvatar size={size.avatar} profilePicture={seller.profilePicture} firstName={firstName} isLive={isLive} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <AppText bold size={size.username} numberOfLines={1} style={styles.username}>
            {authorUsername}
          </AppText>
          {seller.isVerified && <VerifiedBadge size={18} />}
          {seller.isIntl && <IntlBadge size={18} />}
          {seller.isStarter && <StarterBadge size={18} />}
        </View>
        <AppText size={size.more} numberOfLines={1}>
          {firstName}
        </AppText>
        {/* A list that brought the plant does not tell it: its room is kept until the person is read. */}
        <AppText size={size.more} muted style={{ minHeight: lineHeightOf(size.more) }}>
          {since}
        </AppText>
      </View>
      {!isSmall && <SellerRating userId={authorId} />}
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 0.75 * BASE },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center' },
  username: { flexShrink: 1 },
})
