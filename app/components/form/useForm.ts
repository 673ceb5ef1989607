import { yupResolver } from '@hookform/resolvers/yup'
import equal from 'fast-deep-equal'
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
  /** When it changes, so do the fields that nobody has edited. */
  readonly initial: NoInfer<DefaultValues<Values>>
  /** Says what is wrong with a value when its typing pauses; without it, only once the form has been sent. */
  readonly live?: boolean
}

/** Nobody wants to hear of a mistake in the middle of a word. */
const pause = 600

/**
 * Holds the values of a form and checks them by its schema. Each field is given its part of it:
 * `<FormInput {...form.text('email')} />`, `<SelectField {...form.pick('country')} />`.
 */
export function useForm<Values extends object>({ schema, initial, live = false }: Options<Values>) {
  const { control, setValue, handleSubmit, reset, trigger, getFieldState, formState } = useLibrary<Values>({
    defaultValues: initial,
    values: initial as Values,
    resetOptions: { keepDirtyValues: true },
    resolver: yupResolver(schema as ObjectSchema<object>) as unknown as Resolver<Values>,
    reValidateMode: 'onSubmit',
    delayError: pause,
  })
  const values = useWatch({ control }) as Values

  const change = (name: string, value: unknown) =>
    setValue(name as Path<Values>, value as PathValue<Values, Path<Values>>, {
      shouldDirty: true,
      shouldValidate: live || formState.isSubmitted,
      delayError: true,
    })
  const field = (name: Path<Values>) => ({ name, error: getFieldState(name, formState).error?.message })
  const valueOf = <Name extends Path<Values>>(name: Name): PathValue<Values, Name> => get(values, name)

  return {
    values,
    change,
    isValid: formState.isValid,
    /** Whether there is anything to save, as the schema would send it: without blanks around it, say. */
    isChanged: !equal(schema.cast(values, { assert: false }), formState.defaultValues),
    text: (name: Path<Values>) => ({ ...field(name), value: valueOf(name) as string, onChangeText: change }),
    pick: <Name extends Path<Values>>(name: Name) => ({
      ...field(name),
      selectedValue: valueOf(name),
      onChangeSelectedValue: change,
    }),
    tick: (name: Path<Values>) => ({ ...field(name), checked: Boolean(valueOf(name)), handleChange: change }),
    /** For the button: sends the values when they are sound, else says under the fields what is not. */
    submit: (send: (values: Values) => unknown, refuse?: (names: readonly string[]) => void) => () =>
      void handleSubmit(send, errors => refuse?.(Object.keys(errors)))(),
    /** Shows what is wrong with every field, edited or not. */
    check: () => void trigger(),
    /** Starts over with these values: nothing of them is left to save. */
    start: (stored: Values) => reset(stored, { keepDirtyValues: false }),
  }
}
