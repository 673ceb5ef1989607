import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import type { Ids } from '../../store/paging.ts'
import { BASE } from '../theme.ts'
import { useListKey } from '../useListKey.ts'

interface Props {
  ids: Ids
  /** Draws one, most often as a `PersonBubble`; it must stay the same from draw to draw. */
  renderPerson: (id: string) => React.ReactElement
}

const renderItem = ({ item, extraData }: ListRenderItemInfo<string>) => (extraData as Props['renderPerson'])(item)

/** People to leaf through, however many. */
export const PeopleStrip = ({ ids, renderPerson }: Props) => (
  <FlashList
    horizontal
    key={useListKey(ids.length)}
    data={ids}
    extraData={renderPerson}
    keyExtractor={id => id}
    renderItem={renderItem}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.row}
  />
)

const styles = StyleSheet.create({ row: { paddingHorizontal: BASE / 2 } })
