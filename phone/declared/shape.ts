/** What a native side takes or answers, as far as its package tells. */
export type Shape =
  | { readonly is: 'anything' | 'something' | 'nothing' | 'text' | 'number' | 'yes or no' | 'function' | 'list' }
  | { readonly is: 'record'; readonly fields?: Readonly<Record<string, Shape>> }
  | { readonly is: 'optional' | 'promise'; readonly of: Shape }

export const anything: Shape = { is: 'anything' }
/** All but null. */
export const something: Shape = { is: 'something' }
export const nothing: Shape = { is: 'nothing' }
export const optional = (of: Shape): Shape => ({ is: 'optional', of })
export const promise = (of: Shape): Shape => ({ is: 'promise', of })

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/** Whether a phone would take the value. */
export function fits(shape: Shape, value: unknown): boolean {
  switch (shape.is) {
    case 'anything':
      return true
    case 'something':
      return value !== null && value !== undefined
    case 'nothing':
      return value === undefined
    case 'text':
      return typeof value === 'string'
    case 'number':
      return typeof value === 'number'
    case 'yes or no':
      return typeof value === 'boolean'
    case 'function':
      return typeof value === 'function'
    case 'list':
      return Array.isArray(value)
    case 'record':
      return isRecord(value) && Object.entries(shape.fields ?? {}).every(([name, field]) => fits(field, value[name]))
    case 'optional':
      return value === null || value === undefined || fits(shape.of, value)
    case 'promise':
      return isRecord(value)
  }
}

/** The least that a native side can answer. */
export function least(shape: Shape): unknown {
  switch (shape.is) {
    case 'anything':
    case 'something':
    case 'nothing':
    case 'function':
      return undefined
    case 'text':
      return ''
    case 'number':
      return 0
    case 'yes or no':
      return false
    case 'list':
      return []
    case 'record':
      return Object.fromEntries(Object.entries(shape.fields ?? {}).map(([name, field]) => [name, least(field)]))
    case 'optional':
      return null
    case 'promise':
      return Promise.resolve(least(shape.of))
  }
}
