import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { shallowEqual } from 'react-redux'
import { usePayoutWarning } from '../../components/selling/usePayoutWarning.ts'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { materialTheme } from '../../components/ui/theme.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyDraftListings, selectMyPublishedListings } from '../../store/selling/myListings.ts'
import { MyListingCard } from './MyListingCard.tsx'
import { NewListingBar } from './NewListingBar.tsx'
import { NoListings } from './NoListings.tsx'
import { ColumnCell } from './places.tsx'
import { PlantSections } from './PlantSections.tsx'
import { PairSkeleton, StripSkeleton } from './skeletons.tsx'
import { useEditorRequest } from './useEditorRequest.ts'
import { useMyListings } from './useMyListings.ts'

const { COLORS } = materialTheme

/** What a seller has for sale, and the ways to more of it. */
export const MyListingsScreenContainer = ({ route }: { route: { params?: RouteParams['MyListings'] } }) => {
  const { top } = useSafeAreaInsets()
  const drafts = useSelector(selectMyDraftListings, shallowEqual)
  const published = useSelector(selectMyPublishedListings, shallowEqual)
  const { state, end, refresh, loadMore, pull } = useMyListings(drafts.length + published.length)
  useEditorRequest(route.params)
  usePayoutWarning()

  const [isSpread, setIsSpread] = useState(false)
  const rows = isSpread ? published : none
  const { key, onLoad } = useListKey(rows)

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      {/* Keyboards and screen readers come to it before they go through all plants. */}
      <NewListingBar hasPlants={state.shows !== 'empty'} />
      <View style={styles.plants}>
        <ListStates
          state={state}
          SkeletonRow={isSpread ? PairSkeleton : StripSkeleton}
          skeletonRows={2}
          empty={<NoListings />}
          reload={refresh}
          loadMore={loadMore}
          header={
            <PlantSections
              drafts={drafts}
              published={published}
              more={{ end, loadMore }}
              isSpread={isSpread}
              spread={setIsSpread}
            />
          }
        >
          {around => (
            <FlashList
              key={key}
              onLoad={onLoad}
              data={rows}
              numColumns={2}
              keyExtractor={id => id}
              renderItem={renderCard}
              CellRendererComponent={ColumnCell}
              showsVerticalScrollIndicator={false}
              {...pull}
              {...around}
              {...(!isSpread && { onEndReached: undefined, ListFooterComponent: undefined })}
            />
          )}
        </ListStates>
      </View>
    </View>
  )
}

const none: readonly string[] = []
const renderCard = ({ item }: ListRenderItemInfo<string>) => <MyListingCard id={item} />

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'column-reverse', backgroundColor: COLORS.WHITE },
  plants: { flex: 1 },
})
