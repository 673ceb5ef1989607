import { useState } from 'react'
import { memoPart } from '../../components/form/memoPart.ts'
import type { ShippingForm } from '../../components/selling/shippingForm.ts'
import { ShippingFields } from '../../components/selling/ShippingFields.tsx'
import { isWholeAddress, needsPackage, type ShippingValues } from '../../domain/shipFrom.ts'
import { CollapsedShipping } from './CollapsedShipping.tsx'

/** All is known from the last listing: a seller only glances at it. */
const isKnown = (values: ShippingValues) =>
  isWholeAddress(values.shippingAddressFrom) &&
  (!needsPackage(values) || Object.values(values.shippingPackage).every(size => Number(size) > 0))

/** How a plant gets to its buyer. */
export const ShippingSection = memoPart(
  ['shippingAddressFrom', 'shippingPackage', 'ownShipping', 'ownPlatformShipping'],
  ({ form, isFrozen }: { form: ShippingForm; isFrozen: boolean }) => {
    const [isOpen, setIsOpen] = useState(!isKnown(form.values))
    const isWrong = Object.keys(form.errors).some(path => path.startsWith('shipping'))
    // What was wrong stays open while it is mended.
    if (isWrong && !isOpen) setIsOpen(true)
    return isOpen && !isFrozen ? (
      <ShippingFields form={form} />
    ) : (
      <CollapsedShipping values={form.values} open={isFrozen ? undefined : () => setIsOpen(true)} />
    )
  },
)
