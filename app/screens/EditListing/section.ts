import equal from 'fast-deep-equal'
import { memo } from 'react'
import type { useForm } from '../../components/form/useForm.ts'
import type { ListingFormValues } from '../../domain/listingForm.ts'

/** The form as far as these values go. */
export type FormOf<Name extends keyof ListingFormValues> = Pick<
  ReturnType<typeof useForm<Pick<ListingFormValues, Name>, unknown>>,
  'values' | 'errors' | 'change' | 'text' | 'pick' | 'tick' | 'value' | 'address'
>

interface Part {
  readonly form: FormOf<keyof ListingFormValues>
}

/** A part of the editor that shows these values: a change of others does not draw it. */
export const section = <const Name extends keyof ListingFormValues, More extends object = {}>(
  names: readonly Name[],
  Section: (props: { form: FormOf<Name> } & More) => React.ReactNode,
) =>
  memo(
    Section as (props: Part & More) => React.ReactNode,
    ({ form: before, ...others }, { form: now, ...next }) =>
      equal(others, next) &&
      names.every(name => before.values[name] === now.values[name]) &&
      equal(before.errors, now.errors),
  )
