import { useState } from 'react'
import { useForm } from '../../components/ui/form/useForm.ts'
import { type EditedListing, isListingChanged } from '../../domain/selling/listingSave.ts'
import type { ListingStart } from '../../domain/selling/listingStart.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { listingRules } from './listingRules.ts'
import { useArrivedPhotos } from './useArrivedPhotos.ts'
import { useListingStart } from './useListingStart.ts'
import { useStockNews } from './useStockNews.ts'

/** The form for a listing, whole or in steps. */
export function useListingEditor(formId: string, start: Omit<ListingStart, 'now'>) {
  const { mode, user: seller, listing } = start
  const { getState } = useStore()
  // Whoever left while it was saved comes back to what was refused.
  const [begun] = useState(() => getState().listingProgress[formId]?.entry)
  const [isBegun, setIsBegun] = useState(begun !== undefined)
  const initial = useListingStart(start, isBegun, begun?.stored)
  const form = useForm({ schema: listingRules(mode, seller), initial, begun })
  if (form.changes > 0 && !isBegun) setIsBegun(true)
  const { values, stored } = form
  useArrivedPhotos(formId, form)
  const hasNewStock = useStockNews(form)

  const quantity = mode === 'copy' ? undefined : listing?.currentStock?.quantity
  const edited: EditedListing = { mode, stored, values, seller, quantity }
  // The listing has its new stock, but nobody was told yet.
  const isUntold = useSelector(({ listingProgress }) => listingProgress[formId]?.stock !== undefined)
  return { form, edited, isChanged: isListingChanged(edited) || isUntold, hasNewStock }
}
