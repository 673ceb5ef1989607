import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import { StartShowButton } from '../../components/live/StartShowButton.tsx'
import { usePayoutWarning } from '../../components/selling/usePayoutWarning.ts'
import { Button } from '../../components/ui/Button.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { LiveLogoIcon } from '../../components/ui/pictures/LiveLogoIcon.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { LiveSubTabs } from './LiveSubTabs.tsx'
import { MyLiveCard } from './MyLiveCard.tsx'
import { MyLivesRow } from './MyLivesRow.tsx'
import { useMyLives } from './useMyLives.ts'
import { useSubTab } from './useSubTab.ts'

/** The shows that somebody hosts. */
export const MyLivesScreen = () => {
  usePayoutWarning()
  const [subTab, setSubTab] = useSubTab()
  const { shows, state, hasMore, refresh, loadMore } = useMyLives(subTab)
  const { key, onLoad } = useListKey(shows)
  const { paddingBottom: bottom } = useBottomRoom(10)

  return (
    <ScreenFrame back fixed>
      <ListStates
        state={state}
        SkeletonRow={MyLivesRow}
        reload={refresh}
        loadMore={loadMore}
        empty={<EmptyState drawing={<LiveLogoIcon />} title="Create and manage your live shows" />}
        header={
          <>
            <View style={styles.title}>
              <HighlightedTitle>{t('screen:live:MyLives')}</HighlightedTitle>
            </View>
            <LiveSubTabs currentSubTab={subTab} handleChangeSubTab={setSubTab} />
          </>
        }
      >
        {around => (
          <FlashList
            key={`${subTab} ${key}`}
            onLoad={onLoad}
            data={shows}
            numColumns={2}
            keyExtractor={({ id }) => id}
            renderItem={renderCard}
            CellRendererComponent={Cell}
            showsVerticalScrollIndicator={false}
            // Shows that come before the first one would take the title out of view.
            maintainVisibleContentPosition={{ disabled: true }}
            {...around}
            {...(hasMore && {
              ListFooterComponent: (
                <Button clear height={44} fontSize={14} title={t('screen:myListings:ShowMore')} onPress={loadMore} />
              ),
            })}
            onEndReached={undefined}
            // The last shows can be scrolled out from under the button.
            contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + 58 }}
          />
        )}
      </ListStates>
      <View style={[styles.start, { bottom }]}>
        <StartShowButton />
      </View>
    </ScreenFrame>
  )
}

const renderCard = ({ item }: ListRenderItemInfo<LiveShow>) => <MyLiveCard show={item} />

const styles = StyleSheet.create({
  title: { paddingHorizontal: BASE },
  start: { position: 'absolute', insetInline: 0, alignItems: 'center', pointerEvents: 'box-none' },
})
