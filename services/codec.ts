import { createRequire } from 'node:module'
import type { Money } from '../app/domain/money.ts'

interface Codec {
  transit: {
    read: (text: string) => unknown
    write: (value: unknown, options?: { verbose?: boolean }) => string
  }
  types: {
    UUID: new (uuid: string) => { uuid: string }
    Money: new (amount: number, currency: string) => Money
    BigDecimal: new (value: string) => { value: string }
    LatLng: new (lat: number, lng: number) => { lat: number; lng: number }
  }
}

/** The client's build for Node; a bundler would pick the one for browsers. */
export const { transit, types }: Codec = createRequire(import.meta.url)('sharetribe-flex-sdk')

type Tagged = { _sdkType?: string; uuid?: string; value?: string }

/** The same values for callers that read plain JSON: ids and decimals as texts, amounts and places as records. */
export const toPlainJson = (value: unknown): unknown => {
  if (typeof value !== 'object' || value === null || value instanceof Date) return value
  if (Array.isArray(value)) return value.map(toPlainJson)
  const { _sdkType, ...rest } = value as Tagged
  if (_sdkType === 'UUID') return rest.uuid
  if (_sdkType === 'BigDecimal') return rest.value
  return Object.fromEntries(Object.entries(rest).map(([key, inner]) => [key, toPlainJson(inner)]))
}

/** Ids arrive as typed values or as texts. */
export const idText = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : (value as { uuid?: string } | null | undefined)?.uuid
