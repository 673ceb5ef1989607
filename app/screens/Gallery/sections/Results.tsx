import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { ListingGrid } from '../../../components/listings/ListingGrid.tsx'
import { ListingTile } from '../../../components/listings/ListingTile.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { updateRecords } from '../../../store/entities.ts'
import { Shown } from '../Shown.tsx'
import { useListings } from '../useListings.ts'
import { leaf } from './Avatars.tsx'

const plants: Listing[] = Array.from({ length: 1000 }, (_, place) => ({
  _id: `result ${place}`,
  id: { uuid: `result ${place}` },
  name: `Hoya ${place + 1}`,
  price: { amount: 5000, currency: 'USD' },
  images: [{ url: leaf }],
  authorUserName: 'rowan',
  publicData: { type: 'sell', genus: 'hoyas', canMakeOffers: true, location: { city: 'Portland', state: 'OR' } },
  metadata: {},
}))
const ids = plants.map(({ _id }) => _id)

/** The figures of search results are taken here. */
export const Results = () => {
  useListings(plants)
  const dispatch = useDispatch()
  const [open, setOpen] = useState('')
  const button = (title: string) => (
    <Button secondary height={44} title={title} onPress={() => setOpen(open === title ? '' : title)} />
  )
  const reduce = () => {
    const cheaper = (first: Listing) => ({ ...first, price: { amount: first.price!.amount - 100, currency: 'USD' } })
    dispatch(updateRecords({ listings: now => ({ ...now, [ids[0]!]: cheaper(now[ids[0]!]!) }) }))
  }
  return (
    <>
      <Shown as="1,000 results, and the same cards in a bare FlatList">
        {button('Our list')}
        {button('Bare FlatList')}
        <Button clear height={44} title="Reduce the first price" onPress={reduce} />
      </Shown>
      {open !== '' && (
        <View style={styles.window}>
          {open === 'Our list' ? (
            <ListingGrid ids={ids} layout="result" />
          ) : (
            <FlatList
              data={ids}
              numColumns={2}
              columnWrapperStyle={styles.row}
              renderItem={({ item }) => <ListingTile id={item} layout="result" />}
            />
          )}
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  window: { height: 700, marginHorizontal: -BASE },
  row: { justifyContent: 'space-between' },
})
