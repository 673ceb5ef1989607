import type { Money } from './money.ts'
import { isPlainObject, type Plain } from './records/merge.ts'

/**
 * What the app takes of a value that somebody else wrote, which can be anything: links, notifications, and the free
 * fields of records. Nothing, if it is of another kind; whoever reads it knows the type that it gives.
 */
export type Shape<T> = (value: unknown) => T | undefined

export const text: Shape<string> = value => (typeof value === 'string' ? value : undefined)
/** Records are looked up by it: `constructor` would find what every object has. */
export const id: Shape<string> = value => (typeof value === 'string' && !(value in {}) ? value : undefined)
export const number: Shape<number> = value => (Number.isFinite(value) ? (value as number) : undefined)
export const flag: Shape<boolean> = value => (typeof value === 'boolean' ? value : undefined)
/** ISO-8601. */
export const moment: Shape<string> = value =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : undefined
/** Milliseconds. */
export const timestamp: Shape<number> = value =>
  Math.abs(number(value) ?? NaN) <= lastTime ? (value as number) : undefined
const lastTime = 8.64e15
export const oneOf =
  <const T extends string>(...options: readonly T[]): Shape<T> =>
  value =>
    options.find(option => option === value)

/** What only the marketplace itself writes comes as it should. */
export const trusted =
  <T>(): Shape<T> =>
  value =>
    value as T

/** A part without which the record around it says nothing. */
interface Needed<T> extends Shape<T> {
  readonly isNeeded: true
}
export const needed = <T>(shape: Shape<T>): Needed<T> =>
  Object.assign((value: unknown) => shape(value), { isNeeded: true } as const)

type Named<T> = { [Name in keyof T as string extends Name ? never : Name]: T[Name] }
type Optional<T> = Shape<T> & { readonly isNeeded?: never }
/** A line for each field that the type names, needed where the type says that it is always there. */
type Fields<T> = {
  readonly [Name in keyof Named<T>]-?: undefined extends T[Name] ? Optional<NonNullable<T[Name]>> : Needed<T[Name]>
}

/**
 * A record with these fields; those of the wrong kind read as if nobody had written them. It may have others, which
 * stay as they are. One that is sound is given back itself: answers bring hundreds.
 */
export const record = <T extends object>(fields: Fields<T>): Shape<T> => {
  const shapes = Object.entries<Shape<unknown>>(fields)
  const neededNames = shapes.filter(([, shape]) => 'isNeeded' in shape).map(([name]) => name)
  return value => {
    if (!isPlainObject(value)) return undefined
    const taken = mapped(value, shapes)
    return neededNames.every(name => taken[name] !== undefined) ? (taken as T) : undefined
  }
}

/** A record whose fields are all of one kind, by ids or other names. */
export const table =
  <T>(shape: Shape<T>): Shape<Readonly<Record<string, T>>> =>
  value =>
    isPlainObject(value)
      ? (mapped(
          value,
          Object.keys(value).map(name => [name, shape]),
        ) as Record<string, T>)
      : undefined

function mapped(given: Plain, shapes: readonly (readonly [name: string, shape: Shape<unknown>])[]): Plain {
  let changed: Plain | undefined
  for (const [name, shape] of shapes) {
    const value = given[name]
    const taken = value === undefined ? undefined : shape(value)
    if (taken !== value) (changed ??= { ...given })[name] = taken
  }
  return changed ?? given
}

/** Whatever of a list is of the right kind. */
export const list =
  <T>(shape: Shape<T>): Shape<readonly T[]> =>
  value => {
    if (!Array.isArray(value)) return undefined
    const taken = value.map(item => shape(item))
    return taken.every((item, place) => item !== undefined && item === value[place])
      ? value
      : taken.filter(item => item !== undefined)
  }
export const ids = list(id)

const integer: Shape<number> = value => (Number.isInteger(value) ? (value as number) : undefined)
export const money = record<Money>({ amount: needed(integer), currency: needed(text) })
