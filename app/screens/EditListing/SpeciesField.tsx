/*
 * Asks the store for a genus's species whenever the genus changes, and offers what the store then
 * holds as choices. The list lives in the shared editListingScreen state, not in this field, which
 * is locked while it loads.
 */
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { SelectField, type SelectFieldProps } from '../../components/ui/form/SelectField.tsx'
import { toGenusKey } from '../../domain/listings/genuses.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { getSpeciesByGenus } from '../../store/selling/species.ts'

/**
 * The items are left out because the field fills them itself.
 */
interface Props extends Omit<SelectFieldProps<string>, 'items'> {
  genus: string
}

/** Offers the species that a genus is known to have; others are typed in. */
export const SpeciesField = ({ genus, ...field }: Props) => {
  const dispatch = useDispatch()
  const { species, isLoadingSpecies } = useSelector(state => state.editListingScreen)
  // An empty genus asks for nothing. Otherwise it is first turned into the key by which species
  // are looked up.
  useEffect(() => {
    if (genus) dispatch(getSpeciesByGenus(toGenusKey(genus)))
  }, [dispatch, genus])

  return (
    <SelectField
      {...field}
      items={species.map(({ item }) => ({ key: item, label: item }))}
      searchPlaceholder={t('screen:listing:EnterNewSpeciesPlaceholder')}
      canSetAsNewValue
      disabled={isLoadingSpecies}
    />
  )
}
