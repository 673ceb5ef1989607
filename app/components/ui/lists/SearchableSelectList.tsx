/*
 * Lets one search a list and switch its options on and off, while the caller holds the selection.
 * The typed text lives here and narrows `options` to what `ChoiceList` draws. A tap on a row and a
 * tap on a chip go through the same `toggle`, which hands the caller a whole new selection. The
 * chips are drawn from the selection and not from what was found, so a search never hides them.
 */
import { useMemo, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { containing } from '../../../domain/containing.ts'
import { label, t } from '../../../i18n/t.ts'
import type { MultiChoice } from '../../../navigation/routes.ts'
import { Icon } from '../Icon.tsx'
import { SelectListIcons } from '../pictures/SelectListIcons.tsx'
import { reachOf, Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { ChoiceList } from './ChoiceList.tsx'

const { COLORS } = materialTheme

/** What is chosen, by id, in the order in which it was. */
export type Selection = ReadonlyMap<string, MultiChoice>

/**
 * `selectedItems` and `setSelectedItems` belong together: the marks and chips change once the
 * caller passes the new selection back in.
 */
interface Props {
  options: readonly MultiChoice[]
  selectedItems: Selection
  setSelectedItems: (selection: Selection) => void
  searchPlaceholder?: string
  title?: string
}

/**
 * Makes a new Map in both cases and leaves the given one as it was, so the caller's state changes
 * by identity. Options are matched by `id`, not by object. With a and b chosen, toggling a leaves
 * b; toggling a again gives b, a, since it is put at the end.
 */
const toggled = (selection: Selection, option: MultiChoice): Selection =>
  selection.has(option.id)
    ? new Map([...selection].filter(([id]) => id !== option.id))
    : new Map([...selection, [option.id, option]])

/** A long list of which any number can be chosen; what is chosen stands above it, the latest first. */
export const SearchableSelectList = (props: Props) => {
  const { options, selectedItems, setSelectedItems, searchPlaceholder, title } = props
  const [text, setText] = useState('')
  // The search runs again when the options or the text change, not when something is chosen. A
  // caller that builds a new `options` array at each draw loses that gain.
  const found = useMemo(() => containing(options, ({ item }) => item, text), [options, text])
  const toggle = (option: MultiChoice) => setSelectedItems(toggled(selectedItems, option))
  // The Map keeps the order of choosing, so reversing it puts the latest first: a, b, c gives the
  // chips c, b, a. An option with an empty `item` gets no chip but stays in the selection. The
  // array reversed here is a fresh one, so the selection keeps its order.
  const chips = [...selectedItems.values()].filter(({ item }) => item).reverse()

  return (
    <ChoiceList
      role="checkbox"
      title={title}
      items={found}
      search={{ text, setText, placeholder: searchPlaceholder }}
      isChosen={({ id }) => selectedItems.has(id)}
      look={({ item }, isChosen) => ({
        text: item,
        mark: <SelectListIcons name={isChosen ? 'deleteCircle' : 'addCircle'} fill={COLORS.INFO} />,
      })}
      onPick={toggle}
    >
      {chips.length > 0 && (
        <View style={styles.chips}>
          <FlatList
            horizontal
            data={chips}
            keyExtractor={({ id }) => id}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.row}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item: option }) => (
              <Tap
                reach={reachOf(32)}
                aria-label={`${t('screen:form:Delete')} ${label(option.item)}`}
                style={styles.chip}
                onPress={() => toggle(option)}
              >
                <AppText color={COLORS.WHITE}>{label(option.item)}</AppText>
                <Icon family="Feather" name="x" size={14} color={COLORS.WHITE} />
              </Tap>
            )}
          />
        </View>
      )}
    </ChoiceList>
  )
}

/**
 * The chip's `minHeight` of 32 is the number given to `reachOf` above; change the two together.
 */
const styles = StyleSheet.create({
  chips: { paddingVertical: BASE / 2 },
  row: { paddingHorizontal: BASE },
  chip: {
    minHeight: 32,
    marginRight: BASE / 2,
    paddingHorizontal: 12,
    gap: BASE / 4,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 100,
    backgroundColor: COLORS.PRIMARY,
  },
})
