import type { NavigatorScreenParams } from '@react-navigation/native'
import { isPlainObject, type Plain } from '../domain/records/merge.ts'
import type { Shape } from '../domain/shape.ts'

const isWord = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value)
const wordsOf = (value: unknown) =>
  Array.isArray(value) ? value.filter(isWord).map(String) : isWord(value) ? String(value) : undefined

/** Texts, or lists of texts. Nobody outside decides about paging, or whose listings are read. */
export const search: Shape<Readonly<Plain>> = value =>
  isPlainObject(value)
    ? mapped(value, (inner, name) => (/^(keywords|price|sort|(pub|meta)_.+)$/.test(name) ? wordsOf(inner) : undefined))
    : undefined

/** Only the app itself passes it: functions, and what nobody becomes by a link or a push. */
export const ours =
  <T>(): Shape<T> =>
  () =>
    undefined

/** The params of one screen. */
type Params = Readonly<Record<string, Shape<unknown>>>
interface Navigator<Screens extends Routes = Routes> {
  readonly screens: Screens
  /** What it shows when no screen within it is named. */
  readonly first?: string
}
export type Route = Params | Navigator
export interface Routes {
  readonly [name: string]: Route
}

export const stack = <const Screens extends Routes>(screens: Screens): Navigator<Screens> => ({
  screens,
  first: Object.keys(screens)[0],
})
/** Where none is named, the tab that was open last shows. */
export const tabs = <const Screens extends Routes>(screens: Screens): Navigator<Screens> => ({ screens })

export const isNavigator = (route: Route): route is Navigator => typeof route.screens === 'object'

/** Of what comes from outside, all that the route can be opened with; through navigators, down to the screen itself. */
export function takeParams(route: Route, given: Plain): Plain {
  if (!isNavigator(route)) return mapped(route, (take, name) => take(given[name]))
  const { screens, first = '' } = route
  const { screen, params } = given
  const named = typeof screen === 'string' && Object.hasOwn(screens, screen) ? screens[screen] : undefined
  if (!named) return screens[first] ? takeParams(screens[first], given) : {}
  return isPlainObject(params) ? { screen, params: takeParams(named, params) } : { screen }
}

/** A record of what `change` makes of each field; where that is nothing, the field is left out. */
const mapped = <T>(record: Readonly<Record<string, T>>, change: (value: T, name: string) => unknown): Plain =>
  Object.fromEntries(
    Object.entries(record).flatMap(([name, value]) => {
      const changed = change(value, name)
      return changed === undefined ? [] : [[name, changed]]
    }),
  )

type None = undefined | Record<string, never>
type ParamsOf<Of> =
  Of extends Navigator<infer Screens>
    ? NavigatorScreenParams<ParamsIn<Screens>> | None
    : keyof Of extends never
      ? None
      : { [Name in keyof Of]?: Of[Name] extends Shape<infer T> ? T : never } | undefined

/** What the routes of a navigator are opened with. All is optional: links and notifications give few of them. */
export type ParamsIn<Screens> = { [Name in keyof Screens]: ParamsOf<Screens[Name]> }
