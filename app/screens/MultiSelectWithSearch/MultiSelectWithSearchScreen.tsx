/*
 * Lets somebody choose among many options and hands the chosen ids to whoever opened the screen.
 * The choice lives here as a map from id to option; the list below changes it, and the button
 * reports its keys and then goes back.
 */
import { useState } from 'react'
import { Button } from '../../components/ui/Button.tsx'
import { SearchableSelectList, type Selection } from '../../components/ui/lists/SearchableSelectList.tsx'
import { handedTo } from '../../components/ui/page/handedTo.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { t } from '../../i18n/t.ts'
import type { Handed, MultiChoice } from '../../navigation/routes.ts'
import { goBackNavigation } from '../../navigation/service.ts'

const nothing: readonly MultiChoice[] = []

/** An id that is not among the options stays chosen, without a text to show. */
const selectionOf = (ids: readonly string[], options: readonly MultiChoice[]): Selection => {
  // The result follows the order of the ids, not that of the options, and an id given twice gets
  // one entry. That order is also the one reported in the end.
  const known = new Map(options.map(option => [option.id, option]))
  return new Map(ids.map(id => [id, known.get(id) ?? { id, item: '' }]))
}

const MultiSelectWithSearch = (props: Partial<Handed['MultiSelectWithSearch']>) => {
  const { items = nothing, selectedItemIds = [], handleSetSelectedItems, searchPlaceholder, title } = props
  // Built at the first render only, so later changes of the props do not touch what has been
  // chosen since.
  const [selection, setSelection] = useState(() => selectionOf(selectedItemIds, items))

  const validate = () => {
    handleSetSelectedItems?.([...selection.keys()])
    goBackNavigation()
  }

  return (
    <ScreenFrame
      back
      isModal
      fixed
      title={title}
      footer={<Button title={t('screen:form:Validate')} onPress={validate} />}
    >
      <SearchableSelectList
        title={title}
        options={items}
        selectedItems={selection}
        setSelectedItems={setSelection}
        searchPlaceholder={searchPlaceholder}
      />
    </ScreenFrame>
  )
}

/** Picks any number of values of a long list; only the button reports them. */
export const MultiSelectWithSearchScreen = handedTo('MultiSelectWithSearch', MultiSelectWithSearch)
