import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { shallowEqual, useDispatch } from 'react-redux'
import { ListingGrid } from '../../components/listings/ListingGrid.tsx'
import { ListingSkeletonRow } from '../../components/listings/ListingSkeletonRow.tsx'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { fetchMyWishlist, selectShownWishlist, selectWishlistState } from '../../store/discovery/wishlist.ts'
import { useSelector } from '../../store/hooks.ts'

/** The plants that somebody saved with a heart. */
export const MyWishListScreenContainer = () => {
  const dispatch = useDispatch()
  const load = useCallback(() => void dispatch(fetchMyWishlist()), [dispatch])
  useFocusEffect(load)
  const ids = useSelector(selectShownWishlist, shallowEqual)

  return (
    <ListStates
      state={useSelector(selectWishlistState, shallowEqual)}
      header={
        <View style={styles.title}>
          <HighlightedTitle>{t('screen:wishlist:Title')}</HighlightedTitle>
        </View>
      }
      SkeletonRow={ListingSkeletonRow}
      empty={<NothingSaved />}
      reload={load}
      loadMore={() => dispatch(fetchMyWishlist({}))}
    >
      {around => <ListingGrid ids={ids} layout={ids.length === 1 ? 'large' : 'column'} {...around} />}
    </ListStates>
  )
}

const NothingSaved = () => (
  <EmptyState
    icon={{ family: 'Feather', name: 'heart' }}
    title={t('screen:membership:FavPlant')}
    button={{ title: t('screen:form:Explore'), onPress: () => navigate('Home') }}
  />
)

const styles = StyleSheet.create({ title: { paddingHorizontal: BASE, paddingVertical: BASE / 2 } })
