import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { FollowUserButton } from '../../components/users/FollowUserButton.tsx'
import { VerifiedBadge } from '../../components/users/VerifiedBadge.tsx'
import type { User } from '../../domain/records/records.ts'
import { dateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { LocationPinIcon } from './LocationPinIcon.tsx'
import { usePlaceOfSale } from './usePlaceOfSale.ts'

const { COLORS } = materialTheme

interface Props {
  user: User
  isLoading: boolean
}

export const ProfileIdentity = ({ user, isLoading }: Props) => {
  const { _id, displayName = '', createdAt, numberOfFollowers, metadata } = user
  const { town, country } = usePlaceOfSale(_id)
  const isOthers = useSelector(selectIsSomebodyElse(_id))
  return (
    <View style={styles.identity}>
      <View style={styles.row}>
        <AppText bold center h4 role="heading" aria-level={1} style={styles.name}>
          {metadata?.username}
        </AppText>
        {metadata?.verified && <VerifiedBadge size={24} />}
      </View>
      {createdAt ? (
        <AppText muted size={13}>
          {t('screen:user:MemberFrom', { dateResume: dateTime(createdAt).format('MMMM, YYYY') })}
        </AppText>
      ) : (
        isLoading && <Skeleton width={170} height={19} />
      )}
      <AppText center style={styles.words}>
        {displayName && town ? t('screen:user:NameWithLocation', { displayName, location: town }) : displayName}
      </AppText>
      {metadata?.verified && (
        <View style={styles.verified}>
          <AppText bold size={12} color={COLORS.WHITE}>
            {t('screen:user:Verified')}
          </AppText>
        </View>
      )}
      {country && (
        <View style={styles.row}>
          <LocationPinIcon />
          <AppText muted size={13} numberOfLines={1}>
            {country}
          </AppText>
        </View>
      )}
      {numberOfFollowers === undefined ? (
        isLoading && <Skeleton width={142} height={38} radius={19} style={styles.follow} />
      ) : (
        <View style={styles.follow}>
          <FollowUserButton userId={_id} isCurrentUser={!isOthers} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  identity: { alignItems: 'center', gap: BASE / 4, paddingBottom: BASE },
  row: { maxWidth: '100%', gap: BASE / 4, flexDirection: 'row', alignItems: 'center' },
  // Else a long name without a blank goes over the edge.
  name: { flexShrink: 1, minWidth: 0 },
  words: { maxWidth: '100%' },
  verified: {
    marginVertical: BASE / 4,
    paddingHorizontal: BASE / 2,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: COLORS.VERIFIED,
  },
  follow: { marginTop: BASE / 2 },
})
