import { useState } from 'react'
import { useForm } from '../../components/form/useForm.ts'
import { type EditedListing, isListingChanged } from '../../domain/listingSave.ts'
import type { ListingStart } from '../../domain/listingStart.ts'
import { listingRules } from './listingRules.ts'
import { useListingStart } from './useListingStart.ts'

/** The form for a listing, whole or in steps. */
export function useListingEditor(start: Omit<ListingStart, 'now'>) {
  const { mode, user: seller, listing } = start
  const form = useForm({ schema: listingRules(mode, seller), initial: useListingStart(start) })
  const { values, stored, letGo } = form
  const [stock, setStock] = useState({ first: stored.stock, now: stored.stock })
  if (stored.stock !== stock.now) {
    setStock({ ...stock, now: stored.stock })
    // Whoever typed another number had the old one before them.
    letGo('stock')
  }

  const quantity = mode === 'copy' ? undefined : listing?.currentStock?.quantity
  const edited: EditedListing = { mode, stored, values, seller, quantity }
  return { form, edited, isChanged: isListingChanged(edited), hasNewStock: stored.stock !== stock.first }
}
