import type { UnknownAction } from '@reduxjs/toolkit'
import type { ActionOf, AnyCreator } from './actions.ts'

export type Result = 'success' | 'failure' | null

export interface StoredError {
  readonly type?: string
  readonly name?: string
  readonly message?: string
  readonly status?: number
  readonly statusText?: string
  readonly apiErrors?: readonly unknown[]
}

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
type Case<S> = { on: readonly AnyCreator[]; change: (state: S, action: never) => Partial<S> }

interface Cases<S> {
  /** What is irregular: fields to lay over the slice. */
  on<C extends AnyCreator>(creators: Many<C>, change: (state: S, action: ActionOf<C>) => Partial<S>): Case<S>
  /** What most operations do: a loading flag, an error, a result, and the fields taken from the success. */
  operation<Success extends AnyCreator>(o: {
    request: Many<AnyCreator>
    success: Many<Success>
    failure: Many<AnyCreator>
    take?: readonly Shared<S, ActionOf<Success>>[]
    names?: readonly [flag: Holding<S, boolean>, error: Holding<S, StoredError>, result: Holding<S, 'success'>]
  }): Case<S>[]
}

const list = <C>(creators: Many<C>) => [creators].flat() as readonly C[]

// oxlint-disable-next-line typescript/no-explicit-any -- one set of helpers serves every slice
const cases: Cases<any> = {
  on: (creators, change) => ({ on: list(creators), change }) as never,
  operation: ({ request, success, failure, take = [], names = ['isLoading', 'error', 'result'] }) => {
    const [flag, error, result] = names
    return [
      { on: list(request), change: () => ({ [flag]: true, [error]: null, [result]: null }) },
      {
        on: list(success),
        change: (_, action: Record<PropertyKey, unknown>) => ({
          ...Object.fromEntries(take.map(field => [field, action[field]])),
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

/** Makes a slice's reducer of its cases; of two cases for one action, both apply, in order. */
export function reducer<S extends object>(initial: S, define: (cases: Cases<S>) => readonly (Case<S> | Case<S>[])[]) {
  const changes = new Map<string, Case<S>['change'][]>()
  for (const { on, change } of define(cases).flat() as Case<S>[])
    for (const { type } of on) changes.set(type, [...(changes.get(type) ?? []), change])
  return (state: S = initial, action: UnknownAction): S =>
    changes.get(action.type)?.reduce((now, change) => ({ ...now, ...change(now, action as never) }), state) ?? state
}
