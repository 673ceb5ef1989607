import { weakMapMemoize } from '@reduxjs/toolkit'
import equal from 'fast-deep-equal'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import type { Schema } from 'yup'
import { enter, type Entered, follow, resetField, untouched, valueAt } from '../../../domain/formValues.ts'
import { type AddressValue, placeKeys } from '../../../domain/place.ts'
import { type Mistakes, mistakesIn } from '../../../domain/schema.ts'
import { useLeadToMistake } from './wrongFields.tsx'

export interface FormOptions<Values, Sent> {
  /**
   * Its rules answer at once. What it makes of the values is sent: an amount in cents, a text without blanks around it.
   * Where one value decides about others, such as the country, a function chooses among schemas that are made only once.
   */
  readonly schema: Schema<Sent> | ((values: Values) => Schema<Sent>)
  /** What is stored. When it changes, so do the fields that nobody has touched. */
  readonly initial: Values
  /** Where an earlier visit ended, as its `entry` had it. It may become known after the form was drawn. */
  readonly begun?: Entered
  /** Says what is wrong with a value when its typing pauses; without it, only once the form has been sent. */
  readonly live?: boolean
}

type Path<Values> = {
  [Key in keyof Values & string]:
    | Key
    | (NonNullable<Values[Key]> extends readonly unknown[]
        ? never
        : NonNullable<Values[Key]> extends object
          ? `${Key}.${Path<NonNullable<Values[Key]>>}`
          : never)
}[keyof Values & string]

type At<Values, Name extends string> = Name extends keyof Values
  ? Values[Name]
  : Name extends `${infer Key extends keyof Values & string}.${infer Deeper}`
    ? At<NonNullable<Values[Key]>, Deeper>
    : never

/** Nobody wants to hear of a mistake in the middle of a word. */
const pause = 600
const nothing: Mistakes = {}
/** Worked out when somebody asks, and once for the same values. */
const mistakesOf = weakMapMemoize(mistakesIn)
/** Always the same for the same text, so that the field is not drawn for it. */
const errorOfAddress = weakMapMemoize((address?: string) => ({ address }))

/**
 * Holds the values of a form and checks them by its schema. Each field is given its part of it:
 * `<FormInput {...form.text('email')} />`, `<SelectField {...form.pick('country')} />`. A key draws its own field again
 * and no other, as long as a screen hands the others nothing that is made anew each time, such as a function.
 */
export function useForm<Values extends object, Sent>({
  schema,
  initial,
  begun,
  live = false,
}: FormOptions<Values, Sent>) {
  const [form, setForm] = useState(() => (begun ? follow(begun, initial) : untouched(initial)))
  const [taken, setTaken] = useState(begun)
  const [changes, setChanges] = useState(0)
  const [told, setTold] = useState(nothing)
  const [refused, setRefused] = useState({ mistakes: nothing, changes })
  /** Pressing the button says all that is wrong by then: the next word is the next change's. */
  const [submittedAt, setSubmittedAt] = useState<number>()
  const [refusals, setRefusals] = useState(0)
  useLeadToMistake(refusals, refused.mistakes !== nothing)
  if (!equal(form.stored, initial)) setForm(follow(form, initial))
  if (begun && begun !== taken && changes === 0) {
    setTaken(begun)
    setForm(follow(begun, initial))
  }

  const { stored, values, touched } = form
  const change = useCallback((path: string, value: unknown) => {
    setForm(form => enter(form, path, value))
    setChanges(changes => changes + 1)
  }, [])

  /** An address of which only the street is known brings empty fields for the rest: nobody has overlooked them yet. */
  const changePlace = useCallback(
    (path: string, place: AddressValue) => {
      change(path, place)
      if (!place.street1 || place.city) return
      const parts = placeKeys.map(key => `${path}.${key}`)
      setTold(told => Object.fromEntries(Object.entries(told).filter(([path]) => !parts.includes(path))))
      setSubmittedAt(undefined)
    },
    [change],
  )

  const rulesFor = (values: Values) => (typeof schema === 'function' ? schema(values) : schema)
  const mistakes = () => mistakesOf(rulesFor(values), values)
  const sent = (values: Values): Record<string, unknown> => rulesFor(values).cast(values, { assert: false }) ?? {}
  /** What differs from what is stored, as the schema sends it. */
  const edited = () => {
    const [now, before] = [sent(values), sent(stored)]
    const names = Object.keys({ ...before, ...now }).filter(name => !equal(now[name], before[name]))
    return Object.fromEntries(names.map(name => [name, now[name]])) as Partial<Sent>
  }
  /** What was said stays as long as it is true; what is new waits for a pause. */
  const isTold = (path: string) => path in told && told[path] === mistakes()[path]
  const isTalking = live || submittedAt !== undefined
  const tell = useEffectEvent(() => {
    if (isTalking && submittedAt !== changes)
      setTold(Object.fromEntries(Object.entries(mistakes()).filter(([path]) => touched.includes(path) || isTold(path))))
  })
  useEffect(() => {
    if (changes === 0) return
    const timer = setTimeout(tell, pause)
    return () => clearTimeout(timer)
  }, [changes])

  const errorAt = (path: string) =>
    (refused.changes === changes ? refused.mistakes[path] : undefined) ?? (isTold(path) ? told[path] : undefined)
  const field = <Name extends Path<Values>>(name: Name) => ({ name, error: errorAt(name) })
  const at = <Name extends Path<Values>>(name: Name) => valueAt(values, name) as At<Values, Name>

  return {
    values,
    /** What the fields hold that nobody has touched. */
    stored,
    /** All of it, for whoever may have to go on later. */
    entry: form,
    /** Writes one value, or several after each other: choosing a type of sale may set what belongs to it. */
    change,
    /** What is said now, by the path of the field. */
    get errors(): Mistakes {
      return Object.fromEntries(Object.entries(told).filter(([path]) => isTold(path)))
    },
    /** How often somebody has changed something, for `useOutcome`. */
    changes,
    get isValid() {
      return Object.keys(mistakes()).length === 0
    },
    /** Whether there is anything to save. */
    get isChanged() {
      return values !== stored && Object.keys(edited()).length > 0
    },
    text: <Name extends Path<Values>>(name: Name) => ({
      ...field(name),
      value: (at(name) ?? '') as string,
      onChangeText: change,
    }),
    pick: <Name extends Path<Values>>(name: Name) => ({
      ...field(name),
      selectedValue: at(name),
      onChangeSelectedValue: change,
    }),
    tick: <Name extends Path<Values>>(name: Name) => ({
      ...field(name),
      checked: Boolean(at(name)),
      handleChange: change,
    }),
    /** A record with an address in it. Its field speaks for all the parts, which have none of their own. */
    address: <Name extends Path<Values>>(name: Name) => ({
      name,
      value: at(name),
      error: errorOfAddress(placeKeys.map(key => errorAt(`${name}.${key}`)).find(Boolean)),
      onChangeText: changePlace,
    }),
    value: <Name extends Path<Values>>(name: Name) => ({ ...field(name), value: at(name), onChangeValue: change }),
    /**
     * For the button: sends the values when they are sound, else says under the fields what is not. A record that other
     * devices write, too, is sent only what was edited here.
     */
    submit: (send: (values: Sent, edited: Partial<Sent>) => unknown) => () => {
      // The time may decide which rules there are.
      const rules = rulesFor(values)
      const mistakes = mistakesOf(rules, values)
      setSubmittedAt(changes)
      setTold(mistakes)
      setRefused({ mistakes: nothing, changes })
      if (Object.keys(mistakes).length > 0) setRefusals(refusals + 1)
      else send(rules.validateSync(values), edited())
    },
    /** For `MistakesInView`. */
    refusals,
    /** Shows what is wrong with every field, touched or not. */
    check: () => setTold(mistakes()),
    /** The form is refused for what is wrong in these places alone. */
    refuseAt: (paths: readonly string[]) => {
      setTold(Object.fromEntries(Object.entries(mistakes()).filter(([path]) => paths.includes(path))))
      setRefusals(refusals + 1)
    },
    /** What only the server knew to be wrong is said, too, until the form is changed or sent again. See `useRefusal`. */
    refuse: (mistakes: Mistakes) => {
      setRefused({ mistakes, changes })
      setRefusals(refusals + 1)
    },
    /** Back to what is stored in one place. */
    resetField: useCallback((path: Path<Values>) => setForm(form => resetField(form, path)), []),
    /** Back to what is stored. */
    restart: () => {
      setForm(untouched(stored))
      setTold(nothing)
      setSubmittedAt(undefined)
    },
  }
}
