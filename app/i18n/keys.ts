import type { texts } from './texts.ts'

type Value = string | number | undefined
export type Values = Record<string, Value>

type KeyIn<Table> = {
  [Name in keyof Table & string]: Name extends `${string}_plural`
    ? never
    : Table[Name] extends string
      ? Name
      : Table[Name] extends readonly unknown[]
        ? never
        : `${Name}:${KeyIn<Table[Name]>}`
}[keyof Table & string]

/** The key of every text; a plural is reached through its singular. */
export type TextKey = KeyIn<typeof texts>

type At<Table, Path> = Path extends `${infer Head}:${infer Rest}`
  ? At<Table[Head & keyof Table], Rest>
  : Path extends keyof Table
    ? Table[Path]
    : never
type TextOf<Key> = At<typeof texts, Key>

type Trimmed<Name> = Name extends ` ${infer Rest}` | `${infer Rest} ` ? Trimmed<Rest> : Name
type NamesIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Trimmed<Name> | NamesIn<Rest> : never
/** `count` where it makes a difference: no plural, or one with the same text, asks for none. */
type CountOf<Key extends string> = [TextOf<`${Key}_plural`>] extends [TextOf<Key>] ? never : 'count'

type IsOneKey<Key, Each = Key> = Key extends unknown ? ([Each] extends [Key] ? true : false) : never

/** The values a text cannot do without. Known where one key is written out; a choice of keys asks for none. */
export type ValuesOf<Key extends TextKey> =
  IsOneKey<Key> extends true ? { [Name in NamesIn<TextOf<Key>> | CountOf<Key>]: Value } : unknown

export type TagsOf<Key extends TextKey> = TagsIn<TextOf<Key>>
type TagsIn<Text> = Text extends `${string}</${infer Tag}>${infer Rest}` ? Tag | TagsIn<Rest> : never
