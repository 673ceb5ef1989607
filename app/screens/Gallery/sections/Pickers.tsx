import { useState } from 'react'
import { Button } from '../../../components/ui/Button.tsx'
import { SelectListIcons } from '../../../components/ui/pictures/SelectListIcons.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { getCountryCodes } from '../../../domain/countries.ts'
import { genusOptions } from '../../../domain/listings/genuses.ts'
import type { Handed } from '../../../navigation/routes.ts'
import { openWith } from '../../../navigation/service.ts'
import { Shown } from '../Shown.tsx'

const sizes = [
  { key: 's', label: 'Small' },
  { key: 'm', label: 'Medium' },
  { key: 'none', label: 'Sold out', isWarning: true },
]
const countries = getCountryCodes().map(({ key, label }) => ({ id: key, item: label }))

export const Pickers = () => (
  <>
    <Shown as="SelectListIcons" row>
      <SelectListIcons name="downArrow" />
      <SelectListIcons name="upArrow" />
      <SelectListIcons name="deleteCircle" />
      <SelectListIcons name="searchBoxIcon" />
      <SelectListIcons name="addCircle" />
      <SelectListIcons name="closeCircle" />
    </Shown>
    <One as="one of a long list" first="PT" items={getCountryCodes()} title="Country" />
    <One as="or a new value" first="monstera" items={genusOptions} title="Genus" canSetAsNewValue />
    <One as="a short list without search, one row with a warning" first="m" items={sizes} title="Size" dontShowSearch />
    <Several />
  </>
)

interface OneProps extends Omit<Handed['SelectWithSearch'], 'handleSetSelectedItem' | 'selectedItemId'> {
  as: string
  first: string
}

const One = ({ as, first, ...given }: OneProps) => {
  const [chosen, setChosen] = useState(first)
  const open = () =>
    openWith('SelectWithSearch', { ...given, selectedItemId: chosen, handleSetSelectedItem: setChosen })
  return (
    <Shown as={as}>
      <Button secondary height={48} title={`${given.title}: ${chosen}`} onPress={open} />
    </Shown>
  )
}

/** One of the first ids is not among the countries, and stays. */
const Several = () => {
  const [ids, setIds] = useState(['FR', 'elsewhere', 'CW'])
  const open = () =>
    openWith('MultiSelectWithSearch', {
      items: countries,
      selectedItemIds: ids,
      handleSetSelectedItems: setIds,
      searchPlaceholder: 'Search for countries',
      title: 'Ships to',
    })
  return (
    <Shown as="any number of a long list">
      <Button secondary height={48} title="Ships to" onPress={open} />
      <AppText>{ids.join(', ')}</AppText>
    </Shown>
  )
}
