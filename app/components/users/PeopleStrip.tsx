import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import { ringRoom } from '../ui/lists/ringRoom.ts'
import { useListKey } from '../ui/lists/useListKey.ts'
import { BASE } from '../ui/theme.ts'

type Person = string | { readonly id: string }

interface Props<P extends Person> {
  /** Their ids, or what is known of them. */
  people: readonly P[]
  /** Draws one, most often as a `PersonBubble`; it must stay the same from draw to draw. */
  renderPerson: (person: P) => React.ReactElement
}

/** People to leaf through, however many. */
export const PeopleStrip = <P extends Person>({ people, renderPerson }: Props<P>) => {
  const { key, onLoad } = useListKey(people)
  return (
    <FlashList
      horizontal
      key={key}
      onLoad={onLoad}
      data={people}
      extraData={renderPerson}
      keyExtractor={person => (typeof person === 'string' ? person : person.id)}
      renderItem={renderItem}
      showsHorizontalScrollIndicator={false}
      style={ringRoom.row}
      contentContainerStyle={styles.row}
    />
  )
}

const renderItem = <P extends Person>({ item, extraData }: ListRenderItemInfo<P>) =>
  (extraData as Props<P>['renderPerson'])(item)

const styles = StyleSheet.create({ row: { ...ringRoom.content, paddingHorizontal: BASE / 2 } })
