import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/Button.tsx'
import { EmptyState } from '../../components/EmptyState.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { PageFooter } from '../../components/listing/aroundListings.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import { t } from '../../i18n/t.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyFeed } from '../../store/myFeed.ts'
import { cellGap, cellHeight, useCellWidth } from './cellSizes.ts'

const useFeedState = () => {
  const dispatch = useDispatch()
  const feed = useSelector(state => state.MyFeedScreen)
  const isLoadingNextPage = feed.isLoading && !feed.request.isNewSearch
  return { ...feed, isLoadingNextPage, startAgain: () => void dispatch(fetchMyFeed({ isNewSearch: true })), dispatch }
}

const FeedSkeleton = ({ rows = 3 }: { rows?: number }) => {
  const width = useCellWidth()
  return (
    <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.skeleton}>
      {Array.from({ length: 2 * rows }, (_, place) => (
        <Skeleton key={place} width={width} height={cellHeight} radius={0} />
      ))}
    </View>
  )
}

/** In place of the plants, until the first ones are there. */
export const NoFeedYet = () => {
  const hasRecord = useSelector(selectCurrentUserId) !== ''
  const { error, result, isLoadingNextPage, startAgain } = useFeedState()
  if (!hasRecord) return <NoRecordYet loading={<FeedSkeleton />} />
  if (error) return <LoadFailed tryAgain={startAgain} />
  if (result !== 'success' || isLoadingNextPage) return <FeedSkeleton />
  return <EmptyState title={t('screen:listing:NoResults')} />
}

/** Above plants that are still those of the last time. */
export const FeedRefreshFailed = () => {
  const { error, request, listingsToView, startAgain } = useFeedState()
  if (!error || !request.isNewSearch || listingsToView.length === 0) return null
  return (
    <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} style={styles.failed}>
      <Button secondary title={t('screen:form:TryAgain')} width={160} height={44} onPress={startAgain} />
    </ErrorBanner>
  )
}

/** Below the plants. */
export const FeedFooter = () => {
  const { error, request, listingsToView, isLoadingNextPage, dispatch } = useFeedState()
  if (listingsToView.length === 0) return null
  if (isLoadingNextPage) return <FeedSkeleton rows={1} />
  const hasFailed = error && !request.isNewSearch
  return <PageFooter isLoading={false} tryAgain={hasFailed ? () => dispatch(fetchMyFeed()) : undefined} />
}

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', flexWrap: 'wrap', gap: cellGap },
  failed: { marginHorizontal: BASE, gap: BASE / 2 },
})
