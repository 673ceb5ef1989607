import equal from 'fast-deep-equal'
import { placeKeys } from './place.ts'
import { isPlainObject } from './records/merge.ts'

/** A form between what is stored and what somebody enters. Paths name its fields: "price", "deliveryAddress.street1". */
export interface FormValues<Values> {
  readonly stored: Values
  readonly values: Values
  readonly touched: readonly string[]
}

/** What somebody has entered: it can be laid over what is stored by then. */
export interface Entered {
  /** Under it at the time, if that is known. */
  readonly stored?: unknown
  readonly values: unknown
  readonly touched: readonly string[]
}

export const untouched = <Values>(stored: Values): FormValues<Values> => ({ stored, values: stored, touched: [] })

const recordOf = (value: unknown) => (isPlainObject(value) ? value : {})

export const valueAt = (values: unknown, path: string) => path.split('.').reduce((at, key) => recordOf(at)[key], values)

function withValueAt(values: unknown, [key = '', ...deeper]: readonly string[], value: unknown): unknown {
  const { [key]: now, ...others } = recordOf(values)
  const next = deeper.length > 0 ? withValueAt(now, deeper, value) : value
  return next === undefined ? others : { ...others, [key]: next }
}
const put = <Values>(values: Values, path: string, value: unknown) =>
  withValueAt(values, path.split('.'), value) as Values

/**
 * Of a record that is entered as one, only what differs was touched: the rest still follows what is stored. An address
 * is touched as a whole: a part that it lacks must not come from another one.
 */
export function enter<Values>(form: FormValues<Values>, path: string, value: unknown): FormValues<Values> {
  const values = put(form.values, path, value)
  const paths = isPlainObject(value)
    ? Object.keys({ ...recordOf(valueAt(form.values, path)), ...value }).map(key => `${path}.${key}`)
    : [path]
  const entered = paths.filter(path => !equal(valueAt(values, path), valueAt(form.values, path)))
  const place = placeKeys.map(key => `${path}.${key}`)
  const together = place.some(part => entered.includes(part)) ? place : []
  return { ...form, values, touched: [...new Set([...form.touched, ...entered, ...together])] }
}

const isListOfTexts = (value: unknown): value is readonly string[] =>
  Array.isArray(value) && value.every(item => typeof item === 'string')

/** Of a list of ids or keys somebody has added some and taken out others: to the rest happens what others do. */
function joinLists(entered: unknown, before: unknown, stored: unknown) {
  if (![entered, before, stored].every(isListOfTexts)) return entered
  const [mine, old, now] = [entered, before, stored] as readonly (readonly string[])[]
  const kept = mine!.filter(item => now!.includes(item) || !old!.includes(item))
  return [...kept, ...now!.filter(item => !old!.includes(item) && !mine!.includes(item))]
}

/** What is newly stored fills the fields that nobody touched. Once all that was entered is stored, none is. */
export function follow<Values>(form: Entered, stored: Values): FormValues<Values> {
  const { values, touched } = form
  const at = (path: string) => joinLists(valueAt(values, path), valueAt(form.stored, path), valueAt(stored, path))
  const next = touched.reduce((next, path) => put(next, path, at(path)), stored)
  return equal(next, stored) ? untouched(stored) : { stored, values: next, touched }
}

/** `names` are the fields that count, if not all of them do. */
export function enteredOf<Values>(form: FormValues<Values>, names?: readonly (keyof Values & string)[]): Entered {
  const isWanted = (path: string) => !names || names.some(name => path === name || path.startsWith(`${name}.`))
  const touched = form.touched.filter(isWanted)
  return { touched, values: touched.reduce<unknown>((all, path) => put(all, path, valueAt(form.values, path)), {}) }
}

/** Gives up what was entered in one place. */
export function resetField<Values>(form: FormValues<Values>, path: string): FormValues<Values> {
  const touched = form.touched.filter(one => one !== path && !one.startsWith(`${path}.`))
  return touched.length === form.touched.length ? form : follow({ ...form, touched }, form.stored)
}
