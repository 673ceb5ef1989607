import type { TextKey, Values, ValuesOf } from './keys.ts'
import { texts } from './texts.ts'

export type { TextKey, Values } from './keys.ts'

const lists = { 'screen:notifications:favoriteGenuses': texts.screen.notifications.favoriteGenuses }

type NeededValues<Key extends TextKey> = {} extends ValuesOf<Key> ? [values?: Values] : [values: Values & ValuesOf<Key>]

/** The text of a key, its values filled in. `count` also chooses between singular and plural. */
export const t = <Key extends TextKey>(key: Key, ...[values]: NeededValues<Key>): string =>
  fill(findText(key, values) ?? '', values)

/**
 * For texts that come from data: a key of the table is resolved, anything else comes back as it is.
 * What looks like a key but has no text gives the empty text, so that no screen ever shows a key.
 */
export const label = (text: string | null | undefined, values?: Values): string => {
  if (!text) return ''
  const found = findText(text, values)
  if (found !== undefined) return fill(found, values)
  return /^screen:\w+:\S+$/.test(text) ? '' : text
}

/** The stored list of a key, with its texts filled in. */
export const tList = (key: keyof typeof lists, values: Values) =>
  lists[key].map(({ title, body, ...rest }) => ({
    ...rest,
    title: fill(title, values),
    body: fill(body, values),
  }))

/** The text as the table has it, with its placeholders and tags. */
export const findText = (key: string, values?: Values): string | undefined => {
  const plural = values?.count === undefined || Number(values.count) === 1 ? undefined : at(`${key}_plural`)
  const text = plural ?? at(key)
  return typeof text === 'string' ? text : undefined
}

/** Marks that turn the direction of writing: after a name with one, "$12" would read "21$". */
const turns = /[\u202A-\u202E\u2066-\u2069]/g

export const fill = (text: string, values: Values = {}): string =>
  text.replace(/\{\{\s*(\w+)\s*\}\}/g, (_, name: string) => String(values[name] ?? '').replace(turns, ''))

const at = (key: string): unknown =>
  key
    .split(':')
    .reduce<unknown>(
      (table, name) =>
        typeof table === 'object' && table !== null && Object.hasOwn(table, name)
          ? (table as Record<string, unknown>)[name]
          : undefined,
      texts,
    )

/** There are English texts only. */
export const getDefaultLang = () => 'en'
