import { FlashList } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import { LiveCard } from '../../components/live/cards/LiveCard.tsx'
import { openShow } from '../../components/live/cards/openShow.ts'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { useNewsAtStart } from '../../components/ui/lists/useNewsAtStart.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { ShowRowSkeleton } from './ShowRowSkeleton.tsx'
import { useAllShows } from './useAllShows.ts'

/** All shows of which a strip shows the beginning. */
export const LivesByResourcesNameScreen = ({ route }: { route: { params?: RouteParams['LivesByResourcesName'] } }) => {
  const { title, isReplay = false } = route.params ?? {}
  const { shows, state, refresh, loadMore, pull } = useAllShows(route.params ?? {})
  const { key, onLoad } = useListKey(shows)
  const news = useNewsAtStart()
  const myId = useSelector(selectCurrentUserId)

  return (
    <ScreenFrame back fixed>
      <ListStates
        state={state}
        SkeletonRow={ShowRowSkeleton}
        skeletonRows={4}
        reload={refresh}
        loadMore={loadMore}
        header={
          title && (
            <View style={styles.title}>
              <HighlightedTitle>{title}</HighlightedTitle>
            </View>
          )
        }
      >
        {around => (
          <FlashList
            key={key}
            onLoad={onLoad}
            data={shows}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <LiveCard show={item} isReplay={isReplay} onPress={() => openShow(item, item.authorId === myId)} />
            )}
            CellRendererComponent={Cell}
            onEndReachedThreshold={0.5}
            {...news}
            {...pull}
            {...around}
          />
        )}
      </ListStates>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ title: { paddingHorizontal: BASE } })
