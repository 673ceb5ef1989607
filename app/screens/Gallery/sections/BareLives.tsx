import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { shallowEqual, useDispatch } from 'react-redux'
import { Button } from '../../../components/ui/Button.tsx'
import { Picture } from '../../../components/ui/Picture.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { type LiveListName, liveListNames } from '../../../domain/discovery/listingResources.ts'
import { fetchAllRessources } from '../../../store/discovery/foundListings.ts'
import { useSelector } from '../../../store/hooks.ts'
import { Shown } from '../Shown.tsx'

/** The Live tab is measured beside this. */
export const BareLives = () => {
  const dispatch = useDispatch()
  const [isOpen, setIsOpen] = useState(false)
  const open = () => {
    dispatch(fetchAllRessources(true))
    setIsOpen(true)
  }
  return (
    <>
      <Shown as="the pictures of the Live tab in bare lists">
        <Button secondary height={44} title="Bare lists" onPress={open} />
      </Shown>
      {isOpen && (
        <View style={styles.lists}>
          {liveListNames.map(name => (
            <Pictures key={name} name={name} />
          ))}
        </View>
      )}
    </>
  )
}

const Pictures = ({ name }: { name: LiveListName }) => {
  const pictures = useSelector(
    ({ listingsScreen, entities }) =>
      listingsScreen.listingsByResource[name]?.map(id => entities.listings[id]?.images?.[0]?.url),
    shallowEqual,
  )
  const style = name === 'heroLives' ? styles.large : styles.small
  return <FlatList horizontal data={pictures} renderItem={({ item }) => <Picture source={item} style={style} />} />
}

const styles = StyleSheet.create({
  lists: { marginHorizontal: -BASE },
  large: { width: 340, height: 420 },
  small: { width: 170, height: 170 },
})
