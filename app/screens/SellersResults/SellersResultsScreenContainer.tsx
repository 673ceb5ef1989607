import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { Animated } from 'react-native'
import { shallowEqual, useDispatch } from 'react-redux'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import { t } from '../../i18n/t.ts'
import { fetchSellers } from '../../store/discovery/sellers.ts'
import { useSelector } from '../../store/hooks.ts'
import { listStateOf } from '../../store/listState.ts'
import { SellerResultCard, SellerSkeleton } from './SellerResultCard.tsx'

/** Everybody that the app has come across. */
export const SellersResultsScreenContainer = () => {
  const dispatch = useDispatch()
  const ids = useSelector(({ entities }) => Object.keys(entities.users), shallowEqual)
  const state = useSelector(({ SellersScreen }) => listStateOf(SellersScreen, ids.length), shallowEqual)
  const [scroll] = useState(() => new Animated.Value(0))
  const isStill = useLessMotion()
  const { key, onLoad } = useListKey(ids)

  return (
    <ScreenFrame back fixed>
      <UnseenTitle>{t('screen:listing:Sellers')}</UnseenTitle>
      <ListStates
        state={state}
        SkeletonRow={SellerSkeleton}
        reload={() => dispatch(fetchSellers({ isNewSearch: true }))}
        loadMore={() => dispatch(fetchSellers())}
      >
        {around => (
          <FlashList
            key={key}
            onLoad={onLoad}
            data={ids}
            keyExtractor={id => id}
            showsVerticalScrollIndicator={false}
            onScroll={({ nativeEvent }) => !isStill && scroll.setValue(nativeEvent.contentOffset.y)}
            onEndReachedThreshold={0.5}
            renderItem={({ item, index }) => <SellerResultCard userId={item} place={index} scroll={scroll} />}
            {...around}
            // The cards follow the finger.
            scrollEventThrottle={1}
          />
        )}
      </ListStates>
    </ScreenFrame>
  )
}
