import type { ShippingValues } from '../../../domain/selling/shipFrom.ts'
import type { useForm } from '../../ui/form/useForm.ts'

/** Any form with the values for shipping in it. */
export type ShippingForm = Pick<
  ReturnType<typeof useForm<ShippingValues, unknown>>,
  'values' | 'errors' | 'change' | 'text' | 'address'
>

/** Those values, for a `memoPart`. */
export const shippingNames = [
  'shippingAddressFrom',
  'shippingPackage',
  'ownShipping',
  'ownPlatformShipping',
] as const satisfies readonly (keyof ShippingValues)[]
