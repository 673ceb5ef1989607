import { useId, useState } from 'react'
import { ActivityIndicator, type TextInputKeyPressEvent } from 'react-native'
import { fetchAddress, fetchPlace, type PlaceSuggestion } from '../../../device/maps/maps'
import type { AddressValue, Place } from '../../../domain/place.ts'
import { getDefaultLang, t } from '../../../i18n/t.ts'
import { type FieldProps, FieldFrame } from '../form/FieldFrame.tsx'
import { InfoButton } from '../form/InfoButton.tsx'
import { memoField } from '../form/memoField.ts'
import { TextField } from '../form/TextField.tsx'
import { materialTheme } from '../theme.ts'
import { PlaceList, type PlaceRow } from './PlaceList.tsx'
import { useAddressEntry } from './useAddressEntry.ts'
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
  /** Begins with the focus, where somebody has asked for the field. */
  autoFocus?: boolean
  /** What to call the way on with an address that is not among the suggestions; its parts have fields then. */
  typedLabel?: string
  /** Where such an address most likely is. */
  typedCountry?: string
}

interface Row extends PlaceRow {
  /** What the field shows meanwhile, if not `text`. */
  readonly typed?: string
  readonly load: () => Promise<AddressValue | undefined>
}

/** Where one is stands in as long as nothing is typed. */
function rowsOf(shown: string, found: readonly PlaceSuggestion[], here?: Place): Row[] {
  if (!shown && here?.formatted_address)
    return [{ id: 'here', text: here.formatted_address, icon: 'navigate', load: () => fetchAddress(here) }]
  return found.map(one => ({
    id: one.place_id,
    text: one.description,
    load: async () => {
      const place = await fetchPlace(one, getDefaultLang())
      return place && fetchAddress(place)
    },
  }))
}

const typedRow = (text: string, typed: string, country?: string): Row => ({
  id: 'typed',
  text,
  typed,
  icon: 'create-outline',
  load: async () => ({ address: typed, street1: typed, country }),
})

/** An address, chosen from the places that fit what is typed. */
export const AddressAutocompleteField = memoField(({ name, label = '', value, error, ...props }: Props) => {
  const { onChangeText, onBlur, handleSeeInformation, dontResetOnFocus, disabledInput = false } = props
  const { autoFocus, typedLabel, typedCountry } = props
  const listId = useId()
  const { lookUp, ...entry } = useAddressEntry({ name, value, onChangeText })
  /** Somebody starts over and has not typed yet: what the form still holds stands there as a hint. */
  const [isFresh, setIsFresh] = useState(false)
  const [isOpen, setIsOpen] = useState(true)
  const [active, setActive] = useState(-1)
  const { found, search } = usePlaceSearch()
  const here = useCurrentLocation(!disabledInput)
  const shown = isFresh ? '' : (value?.address ?? '')
  const typed =
    typedLabel !== undefined && shown && found !== undefined ? [typedRow(typedLabel, shown, typedCountry)] : []
  const rows = isOpen && lookUp !== 'running' ? [...rowsOf(shown, found ?? [], here), ...typed] : []
  const chosen = rows[active]

  const look = (text: string) => {
    setIsFresh(false)
    setIsOpen(true)
    setActive(-1)
    search(text)
  }
  const type = (text: string) => {
    entry.type(text)
    look(text)
  }
  const pick = async (row: Row) => {
    setIsFresh(false)
    setActive(-1)
    if (await entry.pick(row.typed ?? row.text, row.load)) search('')
  }
  const enter = () => {
    entry.enter()
    if (dontResetOnFocus) return
    look('')
    setIsFresh(true)
  }
  const leave = () => {
    setIsFresh(false)
    if (entry.leave()) search('')
    onBlur?.(name)
  }

  /** Phones have no such keys. */
  const press = (event: TextInputKeyPressEvent) => {
    const { key } = event.nativeEvent
    const next = { ArrowDown: (active + 1) % rows.length, ArrowUp: (active > 0 ? active : rows.length) - 1 }[key]
    if (rows.length === 0 || (next === undefined && key !== 'Escape')) return
    event.preventDefault()
    if (next === undefined) setIsOpen(false)
    else setActive(next)
  }

  const isLookingUp = lookUp === 'running'
  const isUnanswered = lookUp === 'failed' || (isOpen && found === null)
  const wrong = typeof error === 'object' && !isLookingUp ? error.address || error.location : undefined
  const inBrowsers = {
    'aria-autocomplete': 'list',
    'aria-controls': rows.length > 0 ? listId : undefined,
    'aria-activedescendant': chosen && `${listId}-${active}`,
  }

  return (
    <>
      <FieldFrame
        label={label}
        error={isUnanswered ? t('screen:form:Error') : wrong}
        aside={
          isLookingUp ? (
            <ActivityIndicator color={materialTheme.COLORS.PRIMARY} aria-label={t('screen:listing:Loading')} />
          ) : (
            handleSeeInformation && <InfoButton label={label} onPress={handleSeeInformation} />
          )
        }
      >
        <TextField
          {...inBrowsers}
          role="combobox"
          aria-expanded={rows.length > 0}
          value={shown}
          disabled={disabledInput}
          autoFocus={autoFocus}
          placeholder={
            (isFresh && value?.address) || t('screen:listing:EditListingPresentationFormlocationplaceholder')
          }
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="search"
          onChangeText={type}
          onFocus={enter}
          onBlur={leave}
          onKeyPress={press}
          onSubmitEditing={() => chosen && void pick(chosen)}
        />
      </FieldFrame>
      {rows.length > 0 && <PlaceList id={listId} label={label} rows={rows} active={active} onPick={pick} />}
    </>
  )
})
