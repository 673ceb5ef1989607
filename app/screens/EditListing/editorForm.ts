import type { useForm } from '../../components/ui/form/useForm.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'

export type ListingForm = ReturnType<typeof useForm<ListingFormValues, unknown>>

/** The editor's form as far as these values go, for the part of the page that shows them. */
export type FormOf<Name extends keyof ListingFormValues> = Pick<
  ReturnType<typeof useForm<Pick<ListingFormValues, Name>, unknown>>,
  'values' | 'errors' | 'change' | 'text' | 'pick' | 'tick' | 'value' | 'address'
>
