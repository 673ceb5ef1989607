import { useRef, useState } from 'react'
import { AdditionalCheckboxGroup } from '../../../components/selling/AdditionalCheckboxGroup.tsx'
import { BecomeMemberSheet } from '../../../components/selling/BecomeMemberSheet.tsx'
import { DescriptionEditorSheet } from '../../../components/selling/DescriptionEditorSheet.tsx'
import { SaleTypeSelector } from '../../../components/selling/SaleTypeSelector.tsx'
import { SingleChoiceCheckboxGroup } from '../../../components/selling/SingleChoiceCheckboxGroup.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { CalendarSheet } from '../../../components/ui/calendar/CalendarSheet.tsx'
import { DatePickerField } from '../../../components/ui/form/DatePickerField.tsx'
import { dollarsAndCents } from '../../../components/ui/form/fieldRules.ts'
import { PriceInput } from '../../../components/ui/form/PriceInput.tsx'
import { useForm } from '../../../components/ui/form/useForm.ts'
import { ImagesPickerField } from '../../../components/ui/photos/ImagesPickerField.tsx'
import { ListingPhotosField } from '../../../components/ui/photos/ListingPhotosField.tsx'
import type { BottomSheetHandle } from '../../../components/ui/sheets/BottomSheet.tsx'
import { plantTypeOptions, typeOfSales } from '../../../domain/listings/catalogue.ts'
import { initiaLImagesData, photosOf } from '../../../domain/photoSet.ts'
import { yup } from '../../../domain/schema.ts'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'
import { leaf } from './Avatars.tsx'

const schema = yup.object({
  images: yup.object().images('Please add at least one image.'),
})
const priceOnly = yup.object({ price: dollarsAndCents(50) })
const noPrice = { price: '' }
const stored = [settings.defaultPhotoUrl, leaf].map((url, place) => ({ url, imageId: String(place) }))
const extras = [
  { key: 'variegated', label: 'screen:listing:EditListingAdditional:Variegated' },
  { key: 'aerial-roots', label: 'screen:listing:EditListingAdditional:AerialRoots' },
  { key: 'terrestrial-roots', label: 'screen:listing:EditListingAdditional:TerrestrialRoots' },
]
const empty = {
  type: 'sell' as (typeof typeOfSales)[number]['key'],
  images: photosOf(stored),
  primaryPhoto: '1',
  noImages: initiaLImagesData,
  onePhoto: initiaLImagesData,
  plantType: 'plant' as string | undefined,
  additional: ['variegated'] as readonly string[],
  description: '',
  end: '',
}

/** In a form of its own: what a key costs there is the measure for long forms. */
const PriceAlone = () => {
  const form = useForm({ schema: priceOnly, initial: noPrice, live: true })
  return <PriceInput {...form.text('price')} label="Price with cents" currencyLabel="$" keyboardType="decimal-pad" />
}

export const SellingFields = () => {
  const form = useForm({ schema, initial: empty, live: true })
  const { change, values } = form
  const [isMember, setIsMember] = useState(false)
  const description = useRef<BottomSheetHandle>(null)
  const calendar = useRef<BottomSheetHandle>(null)
  const membership = useRef<BottomSheetHandle>(null)

  return (
    <>
      <SaleTypeSelector {...form.value('type')} label="Choose your listing type" options={typeOfSales} />
      <ListingPhotosField
        {...form.value('images')}
        label="Photos: two that are stored"
        images={stored}
        primaryPhoto={values.primaryPhoto}
        setPrimaryPhoto={photo => change('primaryPhoto', photo)}
      />
      <ListingPhotosField {...form.value('noImages')} label="None yet, though one is needed" error="Please add one." />
      <ListingPhotosField {...form.value('images')} label="Not to be changed" images={stored} disabled />
      <ListingPhotosField {...form.value('onePhoto')} label="A single photo" numberOfImages={1} />
      <ImagesPickerField {...form.value('noImages')} label="A photo for each plant" numberOfImages={4} />
      <SingleChoiceCheckboxGroup
        {...form.value('plantType')}
        title="screen:listing:PlantType:Self"
        options={plantTypeOptions}
      />
      <AdditionalCheckboxGroup
        {...form.value('additional')}
        title="screen:listing:EditListingAdditional:Self"
        options={extras}
      />
      <PriceAlone />
      <DatePickerField
        {...form.value('end')}
        label="Auction end date"
        placeholder="Select the auction end date"
        handleOpenDatePicker={() => calendar.current?.open()}
      />
      <CalendarSheet sheet={calendar} onConfirm={date => change('end', date)} />
      <Shown as={`a long text: ${values.description.length} letters`}>
        <Button secondary title="Describe" onPress={() => description.current?.open()} />
        <DescriptionEditorSheet
          {...form.text('description')}
          sheet={description}
          title="Description"
          placeholder="Describe your plant"
        />
      </Shown>
      <Shown as={isMember ? 'for a member' : 'for others'}>
        <Button secondary title="Become a member" onPress={() => membership.current?.open()} />
        <Button clear title="Change about" onPress={() => setIsMember(!isMember)} />
        <BecomeMemberSheet sheet={membership} isMember={isMember} />
      </Shown>
    </>
  )
}
