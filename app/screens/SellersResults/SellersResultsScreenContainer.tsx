import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { ActivityIndicator, Animated } from 'react-native'
import { shallowEqual, useDispatch } from 'react-redux'
import { EmptyState } from '../../components/EmptyState.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { materialTheme } from '../../components/theme.ts'
import { useListKey } from '../../components/useListKey.ts'
import { useLessMotion } from '../../device/useLessMotion'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchSellers } from '../../store/sellers.ts'
import { SellerResultCard } from './SellerResultCard.tsx'

/** Everybody that the app has come across. */
export const SellersResultsScreenContainer = () => {
  const dispatch = useDispatch()
  const ids = useSelector(({ entities }) => Object.keys(entities.users), shallowEqual)
  const { isLoading, hasNextPage } = useSelector(({ SellersScreen }) => SellersScreen)
  const [scroll] = useState(() => new Animated.Value(0))
  const isStill = useLessMotion()
  const { key, onLoad } = useListKey(ids)

  return (
    <ScreenFrame back fixed>
      <FlashList
        key={key}
        onLoad={onLoad}
        data={ids}
        keyExtractor={id => id}
        showsVerticalScrollIndicator={false}
        onScroll={({ nativeEvent }) => !isStill && scroll.setValue(nativeEvent.contentOffset.y)}
        onEndReachedThreshold={0.5}
        onEndReached={() => !isLoading && hasNextPage && dispatch(fetchSellers())}
        renderItem={({ item, index }) => <SellerResultCard userId={item} place={index} scroll={scroll} />}
        ListEmptyComponent={<EmptyState title={t('screen:form:NothingFound')} />}
        ListFooterComponent={isLoading ? <ActivityIndicator color={materialTheme.COLORS.INFO} /> : null}
      />
    </ScreenFrame>
  )
}
