import { useState } from 'react'
import { isWholeAddress, needsPackage, type ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { memoPart } from '../../ui/form/memoPart.ts'
import { CollapsedShipping } from './CollapsedShipping.tsx'
import { ShippingFields } from './ShippingFields.tsx'
import { shippingNames } from './shippingForm.ts'

interface Props extends React.ComponentProps<typeof ShippingFields> {
  /** Nothing of this can change any more. */
  isFrozen?: boolean
  /** It begins with what the last listing said. */
  isTakenOver?: boolean
}

/** All is known from the last listing: a seller only glances at it. */
const isKnown = (values: ShippingValues) =>
  isWholeAddress(values.shippingAddressFrom) &&
  (!needsPackage(values) || Object.values(values.shippingPackage).every(size => Number(size) > 0))

/** How a plant gets to its buyer. */
export const ShippingSection = memoPart(
  shippingNames,
  ({ form, isFrozen = false, isTakenOver = true, hasReminder }: Props) => {
    const [isOpen, setIsOpen] = useState(!isKnown(form.values))
    const isWrong = Object.keys(form.errors).some(path => path.startsWith('shipping'))
    // What was wrong stays open while it is mended.
    if (isWrong && !isOpen) setIsOpen(true)
    return isOpen && !isFrozen ? (
      <ShippingFields form={form} hasReminder={hasReminder} />
    ) : (
      <CollapsedShipping
        values={form.values}
        open={isFrozen ? undefined : () => setIsOpen(true)}
        isTakenOver={isTakenOver}
      />
    )
  },
)
