import type { Data } from '../../app/domain/records/records.ts'
import { Refusal } from '../http/refusal.ts'

/** What the carriers need of an address; it is kept with all else that it holds. */
export interface Address extends Data {
  readonly street1: string
  readonly state: string
  /** Two letters. */
  readonly country: string
}

const needed = ['name', 'street1', 'city', 'state', 'zip', 'country']

export const isAddress = (given: unknown): given is Address => {
  const address = (given ?? {}) as Data
  const isWhole = needed.every(key => typeof address[key] === 'string' && address[key].trim() !== '')
  return isWhole && /^[a-z]{2}$/i.test(address.country as string)
}

export const readAddress = (given: unknown): Address => {
  if (isAddress(given)) return given
  throw new Refusal(400, 'address-incomplete', 'The delivery address is incomplete.')
}
