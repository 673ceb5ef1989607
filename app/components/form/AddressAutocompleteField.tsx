/*
 * Turns typed text into an address in two steps: typing asks for suggestions, and picking a row
 * loads its place and then the address of it, which goes to the form. Text, open list and marked
 * row are held here, while the address belongs to the form. Everything that changes the text goes
 * through show, except a focus that keeps it. Since lookups take time, a counter tells whether an
 * answer still belongs to what the field shows.
 */
import { useEffect, useId, useRef, useState } from 'react'
import type { TextInputKeyPressEvent } from 'react-native'
import { fetchAddress, fetchPlace, type PlaceSuggestion } from '../../device/maps'
import type { AddressValue, Place } from '../../domain/place.ts'
import { getDefaultLang, t } from '../../i18n/t.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { InfoButton } from './InfoButton.tsx'
import { PlaceList, type PlaceRow } from './PlaceList.tsx'
import { TextField } from './TextField.tsx'
import { useCurrentLocation } from './useCurrentLocation.ts'
import { usePlaceSearch } from './usePlaceSearch.ts'

interface Props extends Pick<FieldProps, 'name' | 'label' | 'touched' | 'onBlur'> {
  value?: AddressValue
  /** What is wrong with the parts of the address. */
  error?: string | { readonly address?: string; readonly location?: string }
  onChangeText: (name: string, address: AddressValue) => void
  handleSeeInformation?: () => void
  /** Without it, whoever comes back to the field starts over. */
  dontResetOnFocus?: boolean
  disabledInput?: boolean
}

interface Row extends PlaceRow {
  /**
   * Runs only once the row is picked, so suggestions that are merely listed cost no lookup of
   * their place.
   */
  readonly load: () => Promise<Place | undefined>
}

/** Where one is stands in as long as nothing is typed. */
function rowsOf(shown: string, found: readonly PlaceSuggestion[], here?: Place): Row[] {
  // This place is known already, so its load answers without a request. The first typed letter
  // replaces the row with the suggestions.
  if (!shown && here?.formatted_address)
    return [{ id: 'here', text: here.formatted_address, isHere: true, load: async () => here }]
  return found.map(one => ({
    id: one.place_id,
    text: one.description,
    load: () => fetchPlace(one, getDefaultLang()),
  }))
}

/** An address, chosen from the places that fit what is typed. */
export const AddressAutocompleteField = ({ name, label = '', value, error, onChangeText, ...props }: Props) => {
  const { onBlur, handleSeeInformation, dontResetOnFocus, disabledInput = false } = props
  const listId = useId()
  // Undefined and empty differ: undefined lets the value of the form show through, '' is a field
  // that was emptied.
  const [text, setText] = useState<string>()
  const [isOpen, setIsOpen] = useState(true)
  // -1 marks no row. Then chosen is undefined, and Enter picks nothing.
  const [active, setActive] = useState(-1)
  const [hasFailed, setHasFailed] = useState(false)
  const { found, search } = usePlaceSearch()
  const here = useCurrentLocation(!disabledInput)
  /** The value, until somebody comes to the field. */
  const shown = text ?? value?.address ?? ''
  const rows = isOpen ? rowsOf(shown, found ?? [], here) : []
  const chosen = rows[active]

  /** Only the last pick counts, and none that was typed over. */
  const turn = useRef(0)
  // The rest of the form may change while a place is being looked up.
  const latest = useRef(value)
  // Without a list of dependencies this runs after each render, so a pick that ends late merges
  // into the address of that moment, not into the one it began with.
  useEffect(() => {
    latest.current = value
  })

  // New text makes the marked row and the old failure meaningless, so both are reset along with
  // it.
  const show = (text: string, isOpen: boolean) => {
    setText(text)
    setIsOpen(isOpen)
    setActive(-1)
    setHasFailed(false)
    // Each change of text takes a new number. If a pick holds 5 and somebody types, the counter
    // goes to 6, and the answer to 5 is dropped.
    return ++turn.current
  }
  const type = (typed: string) => {
    show(typed, true)
    search(typed)
  }
  const pick = async (row: Row) => {
    const mine = show(row.text, false)
    // A failed lookup becomes undefined and is treated like a place that was not found.
    const place = await row.load().catch(() => undefined)
    const address = place && (await fetchAddress(place))
    // This has to come after both waits and before anything is written, else an old answer would
    // overwrite newer text.
    if (mine !== turn.current) return
    if (address) onChangeText(name, { ...latest.current, ...address })
    // Without an address the list opens again beside the error, so another row can be tried.
    setIsOpen(!address)
    setHasFailed(!address)
  }
  const enter = () => {
    // Copies what is shown into text, which from then on hides later changes of the value.
    if (dontResetOnFocus) return setText(shown)
    type('')
    // Replaces the whole address, so parts of the earlier one do not outlive its text.
    onChangeText(name, { address: '' })
  }

  /** Phones have no such keys. */
  const press = (event: TextInputKeyPressEvent) => {
    const { key } = event.nativeEvent
    if (key === 'Escape') setIsOpen(false)
    // Both ways wrap around. With 3 rows, down goes from -1 to 0 and from 2 to 0; up goes from -1
    // or 0 to 2. Other keys give undefined.
    const next = { ArrowDown: (active + 1) % rows.length, ArrowUp: (active > 0 ? active : rows.length) - 1 }[key]
    if (next === undefined || rows.length === 0) return
    // Keeps the browser from moving the caret to the start or end of the text.
    event.preventDefault()
    setActive(next)
  }

  const wrong = typeof error === 'object' ? error.address || error.location : undefined
  // A missing found counts as a failed search. An empty list is an answer, and shows no error.
  const isUnanswered = hasFailed || (isOpen && !found)
  const inBrowsers = {
    'aria-autocomplete': 'list',
    'aria-controls': rows.length > 0 ? listId : undefined,
    'aria-activedescendant': chosen && `${listId}-${active}`,
  }

  return (
    <>
      <FieldFrame
        label={label}
        error={wrong || (isUnanswered ? t('screen:form:Error') : undefined)}
        aside={handleSeeInformation && <InfoButton label={label} onPress={handleSeeInformation} />}
      >
        <TextField
          {...inBrowsers}
          role="combobox"
          aria-expanded={rows.length > 0}
          value={shown}
          disabled={disabledInput}
          placeholder={t('screen:listing:EditListingPresentationFormlocationplaceholder')}
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="search"
          onChangeText={type}
          onFocus={enter}
          onBlur={() => onBlur?.(name)}
          onKeyPress={press}
          onSubmitEditing={() => chosen && void pick(chosen)}
        />
      </FieldFrame>
      {rows.length > 0 && <PlaceList id={listId} label={label} rows={rows} active={active} onPick={pick} />}
    </>
  )
}
