import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useDeferredValue, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { typesAtOnce, useRowKeys } from '../../../device/input/rowKeys'
import { t } from '../../../i18n/t.ts'
import { Announcement } from '../Announcement.tsx'
import { useSteady } from '../hooks/useSteady.ts'
import { EmptyState } from '../page/EmptyState.tsx'
import { BASE } from '../theme.ts'
import { type ChoiceLook, ChoiceRow } from './ChoiceRow.tsx'
import { SearchRow } from './SearchRow.tsx'

interface Props<Item> {
  /** One of them is chosen, or any number. */
  role: 'radio' | 'checkbox'
  /** What is chosen here, for screen readers. */
  title?: string
  /** What the search has found. */
  items: readonly Item[]
  isChosen: (item: Item) => boolean
  look: (item: Item, isChosen: boolean) => ChoiceLook
  onPick: (item: Item) => void
  /** Without it there is no way to search. */
  search?: { text: string; setText: (text: string) => void; placeholder?: string }
  /** Between the search and the list. */
  children?: React.ReactNode
}

/** A long list to choose from; it draws only the rows in sight, and begins where the one choice is. */
export const ChoiceList = <Item,>({ role, title, items, isChosen, look, onPick, search, children }: Props<Item>) => {
  const list = useRef<FlashListRef<Item>>(null)
  const [start] = useState(() => (role === 'radio' ? Math.max(0, items.findIndex(isChosen)) : 0))
  const first = search?.text ? 0 : start
  const keys = useRowKeys({
    items,
    first,
    pick: index => onPick(items[index]!),
    show: index => void list.current?.scrollToIndex({ index, viewPosition: 0.5 }),
  })

  /** Rows that are not drawn anew yet pick with what has been chosen since. */
  const pick = useSteady(onPick)
  // A typed letter shows at once; the rows may follow a little later.
  const rows = useDeferredValue(
    <FlashList
      ref={list}
      // Each search gets a list of its own: one whose rows become fewer throws where it still measures the others.
      key={search?.text}
      data={items}
      // The list around it has the keys; browsers would stop here, too.
      tabIndex={-1}
      // Some rows above the chosen one stay in sight.
      initialScrollIndex={first > above ? first - above : undefined}
      maintainVisibleContentPosition={{ disabled: true }}
      overrideProps={{ initialDrawBatchSize: 20 }}
      keyboardShouldPersistTaps="handled"
      // As "on-drag" does, which in a browser takes every movement of the list for a drag.
      onScrollBeginDrag={Keyboard.dismiss}
      ListEmptyComponent={<EmptyState icon={magnifier} title={t('screen:form:NothingFound')} />}
      renderItem={({ item, index }) => (
        <ChoiceRow
          {...keys.rowAt(index)}
          {...look(item, isChosen(item))}
          role={role}
          isChosen={isChosen(item)}
          isActive={index === keys.active}
          onPress={() => pick(item)}
        />
      )}
    />,
  )

  return (
    <>
      {search && (
        <View style={styles.search}>
          <SearchRow
            {...keys.field}
            autoFocus={typesAtOnce}
            placeholder={search.placeholder}
            value={search.text}
            onChangeText={search.setText}
          />
          <Announcement text={search.text.trim() && t('screen:form:NbOfResults', { count: items.length })} />
        </View>
      )}
      {children}
      <View {...keys.list} role={role === 'radio' ? 'radiogroup' : 'group'} aria-label={title} style={styles.list}>
        {rows}
      </View>
    </>
  )
}

const above = 3
const magnifier = { family: 'Feather', name: 'search' } as const

const styles = StyleSheet.create({
  search: { paddingHorizontal: BASE },
  list: { flex: 1 },
})
