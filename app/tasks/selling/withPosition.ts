import equal from 'fast-deep-equal'
import { findPosition } from '../../device/maps/maps'
import { lineOf } from '../../domain/address.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'

/** A listing lies where its address does: once that was put right by hand, no suggestion has told its position. */
export async function withPosition<Write extends Pick<ListingWrite, 'values' | 'knownValues'>>(
  task: Task,
  write: Write,
): Promise<Write> {
  const { values, knownValues } = write
  const from = values.privateData?.shippingAddressFrom
  if (values.geolocation || !from?.city || equal(from, knownValues?.privateData?.shippingAddressFrom)) return write
  const address = lineOf({ ...from, city: from.city })
  const geolocation = await task.wait(findPosition(address).catch(() => undefined))
  if (!geolocation) return write
  const privateData = { ...values.privateData, shippingAddressFrom: { ...from, address } }
  return { ...write, values: { ...values, geolocation, privateData } }
}
