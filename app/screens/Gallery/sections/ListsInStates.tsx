import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListStates } from '../../../components/ui/lists/ListStates.tsx'
import { Skeleton } from '../../../components/ui/Skeleton.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import type { ListState } from '../../../store/listState.ts'
import { Shown } from '../Shown.tsx'

const states: readonly [name: string, state: ListState, rows: number][] = [
  ['the first rows are on their way', { shows: 'waiting' }, 0],
  ['they did not come', { shows: 'failed' }, 0],
  ['there are none', { shows: 'empty' }, 0],
  ['these are all', { shows: 'rows', end: 'end' }, 2],
  ['the next ones are on their way', { shows: 'rows', end: 'loading' }, 2],
  ['the next ones did not come', { shows: 'rows', end: 'failed' }, 2],
  [
    'others should take their place, but did not come',
    { shows: 'rowsFromBefore', replacement: 'failed', end: 'end' },
    2,
  ],
]

/** The same list in each of its states. */
export const ListsInStates = () => (
  <>
    {states.map(([name, state, rows]) => (
      <Shown key={name} as={name}>
        <View style={styles.window}>
          <Plants state={state} rows={rows} />
        </View>
      </Shown>
    ))}
  </>
)

const Plants = ({ state, rows }: { state: ListState; rows: number }) => {
  const [tries, setTries] = useState(0)
  const tryAgain = () => setTries(tries + 1)
  return (
    <ListStates
      state={state}
      header={<AppText bold>{tries ? `My plants, asked for again: ${tries}` : 'My plants'}</AppText>}
      SkeletonRow={SkeletonRow}
      reload={tryAgain}
      loadMore={tryAgain}
    >
      {around => (
        <FlashList
          data={['Monstera', 'Hoya'].slice(0, rows)}
          renderItem={({ item }) => <AppText style={styles.row}>{item}</AppText>}
          {...around}
        />
      )}
    </ListStates>
  )
}

const SkeletonRow = () => (
  <View style={styles.row}>
    <Skeleton width="60%" />
  </View>
)

const styles = StyleSheet.create({
  window: { height: 300, padding: BASE / 2, borderWidth: 1, borderColor: materialTheme.COLORS.BORDER_COLOR },
  row: { height: 44, paddingVertical: BASE / 2 },
})
