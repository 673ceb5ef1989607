import { useDeferredValue, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ActionSheetSelectField } from '../../components/ui/form/ActionSheetSelectField.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { type Choices, MAX_PRICE_FILTER, MIN_PRICE_FILTER } from '../../domain/discovery/searchQuery.ts'
import {
  plantTypeOptions,
  popularGenuses,
  rootedOptions,
  trueOrFalseOptions,
  typeOfSales,
  variegatedOptions,
  yesOrNoOptions,
} from '../../domain/listings/catalogue.ts'
import { sortOptions } from '../../domain/listings/filters.ts'
import { formatLabel } from '../../domain/text.ts'
import { t } from '../../i18n/t.ts'
import { MultiChoiceFilter } from './MultiChoiceFilter.tsx'
import { PriceRangeFilter } from './PriceRangeFilter.tsx'
import { SingleChoiceFilter } from './SingleChoiceFilter.tsx'

const genera = popularGenuses.map(key => ({ key, label: formatLabel(key) }))

interface Props {
  values: Choices
  /** Always the same function. */
  setFieldValue: (name: string, value: unknown) => void
  country?: string
}

/** All that can be said about the plants one looks for. */
export const FilterFields = ({ country, ...form }: Props) => {
  const { values, setFieldValue } = form
  const [canScroll, setCanScroll] = useState(true)
  // The sheet comes up without waiting for what is below its edge.
  const hasRest = useDeferredValue(true, false)
  const [low = MIN_PRICE_FILTER, high = MAX_PRICE_FILTER] = values.pub_currentAmount ?? []

  return (
    <ScrollView scrollEnabled={canScroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.fields}>
      <ActionSheetSelectField
        name="sort"
        label={t('screen:listing:SearchSortLabel')}
        sizeLabel={18}
        placeholder={t('screen:form:Select')}
        items={sortOptions}
        selectedValue={values.sort}
        onChangeSelectedValue={setFieldValue}
      />
      <PriceRangeFilter
        name="pub_currentAmount"
        value={[low, high]}
        country={country}
        setFieldValue={setFieldValue}
        handleScrollActivation={setCanScroll}
      />
      <MultiChoiceFilter {...form} name="pub_type" title={t('screen:listing:Type:Self')} options={typeOfSales} />
      <SingleChoiceFilter
        {...form}
        name="pub_ownShipping"
        title={t('screen:home:FreeShipping')}
        options={trueOrFalseOptions}
      />
      {hasRest && (
        <>
          <MultiChoiceFilter
            {...form}
            isCollapsedByDefault
            name="pub_genus"
            title={t('screen:listing:Genus')}
            options={genera}
          />
          <MultiChoiceFilter
            {...form}
            isCollapsedByDefault
            name="pub_plantType"
            title={t('screen:listing:PlantType:Self')}
            options={plantTypeOptions}
          />
          <MultiChoiceFilter
            {...form}
            name="pub_rooted"
            title={t('screen:listing:Roots:Self')}
            options={rootedOptions}
          />
          <MultiChoiceFilter
            {...form}
            name="pub_variegation"
            title={t('screen:listing:Variegation')}
            options={variegatedOptions}
          />
          <MultiChoiceFilter {...form} name="pub_hybrid" title={t('screen:listing:Hybrid')} options={yesOrNoOptions} />
          <MultiChoiceFilter
            {...form}
            dontShowDivider
            name="pub_importedRecently"
            title={t('screen:listing:Imported')}
            options={yesOrNoOptions}
          />
        </>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ fields: { padding: BASE } })
