import { StackActions } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { ListingTile } from '../../../components/listings/ListingTile.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { navigationRef } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectListingCard } from '../../../store/listings/listingSelectors.ts'
import type { RootState } from '../../../store/root.ts'
import { fetchUser } from '../../../store/users/user.ts'
import { Shown } from '../Shown.tsx'

const seller = 'rowan'
const selectOffers = ({ user }: RootState) => user.pages[user.idsByUsername[seller] ?? '']?.listingsToView

const push = (params: object) => navigationRef.dispatch(StackActions.push('Gallery', params))

/** The figures for opening a plant and a chat are taken here. */
export const Opening = () => {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(fetchUser(null, seller)), [dispatch])
  const [first = '', second = ''] = useSelector(selectOffers) ?? []
  const photo = useSelector(selectListingCard(first))?.image
  return (
    <>
      <Shown as="the newest plants of a shop">
        <View style={styles.columns}>
          <ListingTile id={first} layout="column" />
          <ListingTile id={second} layout="column" />
        </View>
      </Shown>
      <Shown as="to compare with: a plain screen with the first photo">
        <Button secondary height={48} title="Only the photo" onPress={() => push({ photo })} />
      </Shown>
      <Shown as="a plain screen with a hundred texts">
        <Button secondary height={48} title="Only the texts" onPress={() => push({ hasTalk: true })} />
      </Shown>
    </>
  )
}

const styles = StyleSheet.create({ columns: { flexDirection: 'row', gap: 4, marginHorizontal: -BASE } })
