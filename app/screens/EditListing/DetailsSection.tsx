import { StyleSheet, View } from 'react-native'
import { AdditionalCheckboxGroup } from '../../components/selling/AdditionalCheckboxGroup.tsx'
import { DescriptionField } from '../../components/selling/DescriptionField.tsx'
import { SingleChoiceCheckboxGroup } from '../../components/selling/SingleChoiceCheckboxGroup.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { memoPart } from '../../components/ui/form/memoPart.ts'
import { SelectField } from '../../components/ui/form/SelectField.tsx'
import { useSteady } from '../../components/ui/hooks/useSteady.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { additionalOptions, plantTypeOptions } from '../../domain/listings/catalogue.ts'
import { genusOptions } from '../../domain/listings/genuses.ts'
import { t } from '../../i18n/t.ts'
import type { FormOf } from './editorForm.ts'
import { SpeciesField } from './SpeciesField.tsx'

const names = ['genus', 'tradeName', 'description', 'plantType', 'additional'] as const

const species = {
  label: t('screen:listing:EditListingDetailsSpeciesLabel'),
  placeholder: t('screen:listing:EditListingDetailsSpeciesPlaceholder'),
}
const description = {
  label: (
    <RichText
      bold
      size={16}
      textKey="screen:listing:EditListingDetailsDescriptionLabel"
      tags={{ muted: text => <AppText muted>{text}</AppText> }}
    />
  ),
  title: t('screen:listing:EditListingDetailsDescriptionModalTitle'),
  placeholder: t('screen:listing:EditListingDetailsDescriptionPlaceholder'),
}

interface Props {
  form: FormOf<(typeof names)[number]>
  /** In place of having every species typed. */
  offersSpecies: boolean
  /** The species of another plant, with which the form began. */
  lastSpecies?: string
}

/** Which plant it is. */
export const DetailsSection = memoPart(names, ({ form, offersSpecies, lastSpecies }: Props) => {
  const chooseGenus = useSteady((name: string, genus: string) => {
    form.change(name, genus)
    // It has none of that name.
    if (genus !== form.values.genus && form.values.tradeName === lastSpecies) form.change('tradeName', '')
  })
  return (
    <>
      <SelectField
        {...form.pick('genus')}
        onChangeSelectedValue={chooseGenus}
        label={t('screen:listing:EditListingDescriptionFormGenusLabel')}
        placeholder={t('screen:listing:EditListingDescriptionFormGenusPlaceholder')}
        searchPlaceholder={t('screen:user:SearchGenus')}
        items={genusOptions}
        canSetAsNewValue
      />
      {offersSpecies ? (
        <SpeciesField {...form.pick('tradeName')} {...species} genus={form.values.genus} />
      ) : (
        <FormInput
          {...form.text('tradeName')}
          {...species}
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="done"
        />
      )}
      <DescriptionField {...form.text('description')} {...description} />
      <View style={styles.groups}>
        <SingleChoiceCheckboxGroup
          {...form.value('plantType')}
          title="screen:listing:PlantType:Self"
          options={plantTypeOptions}
        />
        <AdditionalCheckboxGroup
          {...form.value('additional')}
          title="screen:listing:EditListingAdditional:Self"
          options={additionalOptions}
        />
      </View>
    </>
  )
})

const styles = StyleSheet.create({ groups: { flexDirection: 'row', flexWrap: 'wrap', columnGap: BASE } })
