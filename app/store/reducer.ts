import type { UnknownAction } from '@reduxjs/toolkit'
import { action, type ActionOf, type AnyCreator } from './actions.ts'
import { paged, type Ids, type PageRequest, type Paging } from './paging.ts'

export type Result = 'success' | 'failure' | null

export interface StoredError {
  readonly type?: string
  readonly name?: string
  /** A text, or the key of one. */
  readonly message?: string
  readonly status?: number
  readonly statusText?: string
  readonly apiErrors?: readonly unknown[]
  /** With the type "stripe": what the payment provider objected to. */
  readonly error?: string
}
/** The action of an operation that ended in an error and has nothing else to tell. */
export const failure = <T extends string>(type: T) => action(type, (error: StoredError) => ({ error }))

/** What most operations keep: whether one runs, its error and its outcome. */
export interface Operation {
  readonly isLoading: boolean
  readonly error: StoredError | null
  readonly result: Result
}
export const idle: Operation = { isLoading: false, error: null, result: null }

type Many<C> = C | readonly C[]
/** The slice's fields that can hold a V. */
type Holding<S, V> = { [K in keyof S]-?: V extends S[K] ? K : never }[keyof S]
/** The fields that the action carries and the slice can hold. */
type Shared<S, A> = { [K in keyof S & keyof A]: A[K] extends S[K] ? K : never }[keyof S & keyof A]
/** Lists of ids that both have; an action may leave one out. */
type Lists<S, A> = { [K in keyof S & keyof A]-?: Ids extends S[K] ? K : never }[keyof S & keyof A]
type Case<S> = {
  on: readonly AnyCreator[]
  change: (state: S, action: never) => Partial<S>
  /** The change is the new slice, not fields to lay over it. */
  whole?: boolean
}

/** A request that nobody has pressed for leaves the last failure as it is until there is an answer (`quietly`). */
type Quiet = { readonly isQuiet?: boolean }

interface Cases<S> {
  /** What is irregular: fields to lay over the slice. */
  on<C extends AnyCreator>(creators: Many<C>, change: (state: S, action: ActionOf<C> & Quiet) => Partial<S>): Case<S>
  /** Starts the slice anew, so that fields go which the initial state lacks. */
  reset(creators: Many<AnyCreator>, next: (state: S) => S): Case<S>
  /** What most operations do: a loading flag, an error, a result, and the fields taken from the success. */
  operation<Success extends AnyCreator>(o: {
    request: Many<AnyCreator>
    success: Many<Success>
    failure: Many<AnyCreator>
    take?: readonly Shared<S, ActionOf<Success>>[]
    names?: readonly [flag: Holding<S, boolean>, error: Holding<S, StoredError>, result: Holding<S, 'success'>]
    /** Lists that come page by page; the paging is taken with them, and the request is kept. */
    pages?: S extends Paging ? readonly Lists<S, ActionOf<Success>>[] : never
  }): Case<S>[]
}

const list = <C>(creators: Many<C>) => [creators].flat() as readonly C[]

// oxlint-disable-next-line typescript/no-explicit-any -- one set of helpers serves every slice
const cases: Cases<any> = {
  on: (creators, change) => ({ on: list(creators), change }) as never,
  reset: (creators, next) => ({ on: list(creators), change: next, whole: true }),
  operation: ({ request, success, failure, take = [], names, pages }) => {
    const [flag, error, result] = names ?? ['isLoading', 'error', 'result']
    const taken = [...take, ...(pages ? ['filters', 'hasNextPage', 'endCursor'] : [])]
    return [
      {
        on: list(request),
        change: (now, { payload, isQuiet }: Quiet & { payload?: PageRequest }) => ({
          ...(pages && { request: payload }),
          [flag]: true,
          ...(!(isQuiet && now[error]) && { [error]: null, [result]: null }),
        }),
      },
      {
        on: list(success),
        change: (now, action: Record<PropertyKey, never>) => ({
          ...Object.fromEntries(taken.map(field => [field, action[field]])),
          ...Object.fromEntries(
            (pages ?? []).map(field => [field, paged(now[field], action[field], action.isNewSearch)]),
          ),
          [flag]: false,
          [error]: null,
          [result]: 'success',
        }),
      },
      {
        on: list(failure),
        change: (_, action: { error?: StoredError }) => ({
          [flag]: false,
          [error]: action.error ?? null,
          [result]: 'failure',
        }),
      },
    ]
  },
}

/** Keeps the object when nothing in it changes, so that nobody draws again. */
const overlay = <S extends object>(now: S, change: Partial<S>) =>
  (Object.keys(change) as (keyof S)[]).every(field => Object.is(change[field], now[field]))
    ? now
    : { ...now, ...change }

/** Makes a slice's reducer of its cases; of two cases for one action, both apply, in order. */
export function reducer<S extends object>(initial: S, define: (cases: Cases<S>) => readonly (Case<S> | Case<S>[])[]) {
  const changes = new Map<string, Case<S>[]>()
  for (const one of define(cases).flat() as Case<S>[])
    for (const { type } of one.on) changes.set(type, [...(changes.get(type) ?? []), one])
  return (state: S = initial, action: UnknownAction): S =>
    (changes.get(action.type) ?? []).reduce((now, { change, whole }) => {
      const next = change(now, action as never)
      return whole ? (next as S) : overlay(now, next)
    }, state)
}

/** One slice for each of what its actions are about, by the id that they carry under this name. */
export const byId =
  <S, Key extends string>(key: Key, one: (state: S | undefined, action: UnknownAction) => S) =>
  (all: Readonly<Record<string, S>> = {}, action: UnknownAction & { readonly [key in Key]?: string }) => {
    const id: string | undefined = action[key]
    if (id === undefined) return all
    const next = one(all[id], action)
    return next === all[id] ? all : { ...all, [id]: next }
  }
