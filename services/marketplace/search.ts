import type { Data } from '../../app/domain/records/records.ts'
import type { Params } from './params.ts'

/** What can be asked of a record: its stored data, and the few fields that are no data. */
export interface Searchable {
  readonly id: string
  readonly createdAt: string
  readonly publicData: Data
  readonly metadata: Data
  readonly price?: { readonly amount: number }
}

const fieldOf = (name: string) => {
  if (name.startsWith('pub_')) return (record: Searchable) => record.publicData[name.slice(4)]
  if (name.startsWith('meta_')) return (record: Searchable) => record.metadata[name.slice(5)]
  if (name === 'price') return (record: Searchable) => record.price?.amount
  if (name === 'createdAt') return (record: Searchable) => record.createdAt
  return undefined
}

/** The stored value decides how the text is read: a number as `n` or `min,max`, all else as a list of choices. */
const asked = (text: string) => {
  const parts = text.split(',').map(part => part.trim())
  const choices = parts.filter(Boolean)
  const [min, max] = parts.map(part => (part === '' ? undefined : Number(part)))

  return (value: unknown): boolean => {
    if (typeof value === 'number')
      return parts.length === 1 ? value === min : value >= (min ?? -Infinity) && value < (max ?? Infinity)
    if (Array.isArray(value)) return value.some(one => choices.includes(String(one)))
    return choices.includes(String(value ?? false))
  }
}

export const filterBy = (params: Params) => {
  const tests = Object.entries(params).flatMap(([name, text]) => {
    const field = name === 'createdAt' ? undefined : fieldOf(name)
    if (!field || !text || !/[^\s,]/.test(text)) return []
    const fits = asked(text)
    return [(record: Searchable) => fits(field(record))]
  })
  return (record: Searchable) => tests.every(test => test(record))
}

const compare = (a: unknown, b: unknown) => {
  if (a === b) return 0
  return (a as number) < (b as number) ? -1 : 1
}

/** `a,-b`: a from high to low, then b from low to high. What a record lacks puts it last either way. */
export const sortBy = (sort = 'createdAt') => {
  const keys = sort.split(',').flatMap(key => {
    const isRising = key.startsWith('-')
    const field = fieldOf(isRising ? key.slice(1) : key)
    return field ? [{ field, direction: isRising ? 1 : -1 }] : []
  })
  return (a: Searchable, b: Searchable) => {
    for (const { field, direction } of keys) {
      const [one, other] = [field(a) ?? undefined, field(b) ?? undefined]
      if (one === undefined || other === undefined) {
        if (one !== other) return one === undefined ? 1 : -1
      } else {
        const order = compare(one, other)
        if (order !== 0) return order * direction
      }
    }
    return compare(a.id, b.id)
  }
}
