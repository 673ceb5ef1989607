import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { shallowEqual, useDispatch } from 'react-redux'
import { EmptyState } from '../../components/EmptyState.tsx'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { ListingGrid } from '../../components/listing/ListingGrid.tsx'
import { ListingSkeletonRow } from '../../components/listing/ListingSkeletonRow.tsx'
import { ListStates } from '../../components/ListStates.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyWishlist, selectShownWishlist, selectWishlistState } from '../../store/wishlist.ts'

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
