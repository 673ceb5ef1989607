import { useCallback, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { LiveSessionCard } from '../../components/live/cards/LiveSessionCard.tsx'
import { openShow } from '../../components/live/cards/openShow.ts'
import { useLiveShows } from '../../components/live/cards/useLiveShows.ts'
import { Button } from '../../components/ui/Button.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { now } from '../../device/clock'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchLiveTrendings, fetchResourceListings } from '../../store/discovery/foundListings.ts'
import { selectShowsRead } from '../../store/live/showLists.ts'
import { isOffered } from '../../store/live/shows.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

const { BLACK, WHITE } = materialTheme.COLORS
const onAir = 'trendingLives'
const ahead = 'liveListings'
const minute = 60_000

interface Props {
  /** The show that the page is about. */
  liveId: string
  most: number
  /** The page says already that nothing could be read, and offers another try. */
  isFailureTold: boolean
}

/** Shows that one can watch now, then those that begin soon, two in a row. */
export const OtherLives = ({ liveId, most, isFailureTold }: Props) => {
  const dispatch = useDispatch()
  const read = useCallback(() => {
    dispatch(fetchLiveTrendings())
    const filter = { pub_type: 'live', pub_liveDateTimestamp: `${now() - minute},`, pub_isFinished: false }
    dispatch(fetchResourceListings(ahead, filter, '-pub_liveDateTimestamp', 10, true))
  }, [dispatch])
  const reads = [useSelector(selectShowsRead(onAir)), useSelector(selectShowsRead(ahead))]
  const hasFailed = reads.includes('failed')
  const error = useSelector(({ listingsScreen: { errorByResource: errors } }) => errors[onAir] ?? errors[ahead])
  useFresh(read, { every: 5 * minute, holds: minute, error })

  const watched = useLiveShows(onAir, liveId).filter(({ isLive }) => isLive)
  const all = new Set([...watched, ...useLiveShows(ahead, liveId)])
  const shows = [...all].filter(show => isOffered(show)).slice(0, most)

  const myId = useSelector(selectCurrentUserId)
  // What comes later must not push away what somebody is about to tap.
  const isAwaited = reads.includes('awaited')
  const [areBothRead, setAreBothRead] = useState(!isAwaited)
  if (!isAwaited && !areBothRead) setAreBothRead(true)
  const isThere = areBothRead && shows.length > 0
  if (!isThere && !isAwaited && (!hasFailed || isFailureTold)) return null
  return (
    <View style={styles.lives}>
      <AppText bold role="heading" size={16} color={WHITE} style={styles.title}>
        {t('screen:live:OtherLives')}
      </AppText>
      {isThere ? (
        <View style={styles.grid}>
          {shows.map(show => (
            <LiveSessionCard key={show.id} isTall show={show} onPress={() => openShow(show, show.authorId === myId)} />
          ))}
        </View>
      ) : isAwaited ? (
        <Placeholders />
      ) : (
        <View role="alert" aria-live="polite" style={styles.failure}>
          <AppText color={WHITE}>{t('screen:form:Error')}</AppText>
          <Button height={44} width={160} title={t('screen:form:TryAgain')} onPress={retryNow} />
        </View>
      )}
    </View>
  )
}

const Placeholders = () => {
  const width = useWindowDimensions().width / 2 - BASE
  return (
    <View style={styles.grid}>
      <Skeleton width={width} height={240} radius={15} style={styles.dark} />
      <Skeleton width={width} height={240} radius={15} style={styles.dark} />
    </View>
  )
}

const styles = StyleSheet.create({
  lives: { marginTop: BASE, gap: BASE / 2 },
  title: { paddingHorizontal: BASE },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE, paddingHorizontal: BASE / 2 },
  failure: { alignItems: 'center', gap: BASE / 2, padding: BASE },
  dark: { backgroundColor: BLACK },
})
