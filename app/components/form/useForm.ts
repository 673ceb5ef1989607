import { yupResolver } from '@hookform/resolvers/yup'
import equal from 'fast-deep-equal'
import { useState } from 'react'
import {
  type DefaultValues,
  get,
  type Path,
  type PathValue,
  type Resolver,
  useForm as useLibrary,
  useWatch,
} from 'react-hook-form'
import type { ObjectSchema } from 'yup'

interface Options<Values extends object> {
  readonly schema: ObjectSchema<Values>
  readonly initial: DefaultValues<Values>
  /** Says what is wrong with a value as soon as it is edited; without it, only once the form is sent. */
  readonly live?: boolean
}

/**
 * Holds the values of a form and checks them by its schema. Each field is given its part of it:
 * `<FormInput {...form.text('email')} />`, `<SelectField {...form.pick('country')} />`.
 */
export function useForm<Values extends object>({ schema, initial, live = false }: Options<Values>) {
  const [saved, setSaved] = useState<object>(initial)
  const { control, setValue, handleSubmit, reset, trigger, getFieldState, formState } = useLibrary<Values>({
    defaultValues: initial,
    resolver: yupResolver(schema as ObjectSchema<object>) as unknown as Resolver<Values>,
    reValidateMode: 'onSubmit',
  })
  const values = useWatch({ control }) as Values

  const change = (name: string, value: unknown) =>
    setValue(name as Path<Values>, value as PathValue<Values, Path<Values>>, { shouldValidate: live })
  const field = (name: Path<Values>) => ({ name, error: getFieldState(name, formState).error?.message })
  const valueOf = <Name extends Path<Values>>(name: Name): PathValue<Values, Name> => get(values, name)

  return {
    values,
    change,
    isValid: formState.isValid,
    /** Whether there is anything to save. */
    isChanged: !equal(values, saved),
    text: (name: Path<Values>) => ({ ...field(name), value: valueOf(name) as string, onChangeText: change }),
    pick: <Name extends Path<Values>>(name: Name) => ({
      ...field(name),
      selectedValue: valueOf(name),
      onChangeSelectedValue: change,
    }),
    tick: (name: Path<Values>) => ({ ...field(name), checked: Boolean(valueOf(name)), handleChange: change }),
    /** For the button: sends the values when they are sound, else says under the fields what is not. */
    submit: (send: (values: Values) => unknown) => () => void handleSubmit(send)(),
    /** Shows what is wrong with every field, edited or not. */
    check: () => void trigger(),
    /** Starts over with what is stored now. */
    start: (stored: Values) => {
      reset(stored)
      setSaved(stored)
    },
    /** These values are stored; whatever was typed since then is still to be saved. */
    keep: (stored: Values) => setSaved(stored),
  }
}
