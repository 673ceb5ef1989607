import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { ListHeading } from '../../components/ui/lists/ListHeading.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import type { LiveModerator } from '../../domain/records/showData.ts'
import { t } from '../../i18n/t.ts'
import { findPeople } from '../../store/discovery/people.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

interface Props {
  /** What was typed. */
  text: string
  renderRow: (one: LiveModerator) => React.ReactNode
}

/** Whom the host could name: everybody but themselves. */
export const FoundPeople = ({ text, renderRow }: Props) => {
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)
  const { people, isLoading, error } = useSelector(({ peopleSearch }) => peopleSearch)
  const search = useCallback(() => void dispatch(findPeople(text)), [dispatch, text])
  useKeepTrying(error, search)

  const others = people.filter(({ id }) => id !== myId)
  if (others.length > 0)
    return (
      <>
        <Announcement text={t('screen:form:NbOfResults', { count: others.length })} />
        <ListHeading>{t('screen:form:Search').toUpperCase()}</ListHeading>
        {others.map(({ id, username, profileImage }) =>
          renderRow({ id, key: username, label: username, profileImage, type: 'user' }),
        )}
      </>
    )
  if (error) return <LoadFailed tryAgain={search} />
  if (isLoading) return <PeopleSkeleton />
  return (
    <>
      <Announcement text={t('screen:form:NothingFound')} />
      <EmptyState icon={{ family: 'Feather', name: 'search' }} title={t('screen:form:NothingFound')} />
    </>
  )
}

/** In the shape of the rows to come. */
const PeopleSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.people}>
    {[120, 160, 90].map(width => (
      <View key={width} style={styles.person}>
        <Skeleton round height={40} />
        <Skeleton width={width} height={20} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  people: { paddingTop: 2.75 * BASE, paddingHorizontal: BASE },
  person: { height: 56, gap: 0.75 * BASE, flexDirection: 'row', alignItems: 'center' },
})
