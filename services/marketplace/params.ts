import { invalid } from '../http/refusal.ts'

export type Params = Readonly<Record<string, string | undefined>>

/** `author_id` and `authorId` are the same question; names of stored fields stay as they are. */
export const readParams = (query: Readonly<Record<string, string>>): Params => {
  const params: Record<string, string> = Object.create(null)
  for (const [key, value] of Object.entries(query)) {
    const isField = /^(pub|meta|priv|prot)_|\./.test(key)
    params[isField ? key : key.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())] = value
  }
  return params
}

const whole = (name: string, text: string | undefined, fallback: number, most: number) => {
  if (text === undefined) return fallback
  const value = Number(text)
  if (!Number.isInteger(value) || value < 1 || value > most) throw invalid(`${name}: a whole number from 1 to ${most}.`)
  return value
}

/** Cuts one page out of a list and says where it lies. */
export const pageOf = <T>(list: readonly T[], params: Params) => {
  const page = whole('page', params.page, 1, 1_000_000)
  const perPage = whole('perPage', params.perPage, 100, 100)
  return {
    items: list.slice((page - 1) * perPage, page * perPage),
    meta: { page, perPage, totalItems: list.length, totalPages: Math.ceil(list.length / perPage) },
  }
}
