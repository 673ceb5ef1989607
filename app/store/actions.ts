import type { UnknownAction } from '@reduxjs/toolkit'

export type Made<T extends string, Fields> = { readonly type: T } & Readonly<Fields>

export interface Creator<T extends string, Args extends unknown[], Fields> {
  (...args: Args): Made<T, Fields>
  readonly type: T
  match(action: UnknownAction): action is Made<T, Fields> & UnknownAction
}
/** Recognises actions: a creator those that it makes, a rule of its own whatever carries the right fields. */
export interface Matcher {
  match(action: UnknownAction): boolean
}

// oxlint-disable-next-line typescript/no-explicit-any -- any creator, whatever it takes and makes
export type AnyCreator = Creator<string, any, any>
export type ActionOf<C> =
  C extends Creator<infer T, infer _Args, infer Fields>
    ? Made<T, Fields>
    : C extends { match(action: UnknownAction): action is infer A extends UnknownAction }
      ? A
      : never

/** One definition gives the action's type, its creator and the types of its fields. */
export function action<T extends string>(type: T): Creator<T, [], object>
export function action<T extends string, F>(
  type: T,
  fields: F,
): F extends (...args: infer Args) => infer Fields ? Creator<T, Args, Fields> : never
export function action(type: string, fields: unknown = () => ({})) {
  const create = (...args: never[]) => ({ ...(fields as (...args: never[]) => object)(...args), type })
  return Object.assign(create, { type, match: (other: UnknownAction) => other.type === type })
}
