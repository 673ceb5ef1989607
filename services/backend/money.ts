import { invalid } from '../http/refusal.ts'

/** An amount as the app sends it, in whole cents; nothing is traded below a dollar. */
export const readCents = (name: string, value: unknown): number => {
  const { amount, currency } = (value ?? {}) as { amount?: unknown; currency?: unknown }
  if (typeof amount === 'number' && Number.isInteger(amount) && amount >= 100 && currency === 'USD') return amount
  throw invalid(`${name}: an amount of money from $1.`)
}
