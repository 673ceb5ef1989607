import { useState } from 'react'
import { useForm } from '../../components/ui/form/useForm.ts'
import { type EditedListing, isListingChanged } from '../../domain/selling/listingSave.ts'
import type { ListingStart } from '../../domain/selling/listingStart.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { listingRules } from './listingRules.ts'
import { useFrozenFields } from './useFrozenFields.ts'
import { useListingStart } from './useListingStart.ts'
import { useStockNews } from './useStockNews.ts'

/** The form for a listing, whole or in steps. */
export function useListingEditor(formId: string, start: Omit<ListingStart, 'now' | 'sentPhotos'>) {
  const { mode, user: seller, listing } = start
  const { getState } = useStore()
  // Whoever left while it was saved comes back to what was refused.
  const [begun] = useState(() => getState().listingProgress[formId]?.entry)
  const [isBegun, setIsBegun] = useState(begun !== undefined)
  const sentPhotos = useSelector(({ listingProgress }) => listingProgress[formId]?.photos)
  const initial = useListingStart({ ...start, sentPhotos }, isBegun, begun?.stored)
  const form = useForm({ schema: listingRules(mode, seller), initial, begun })
  if (form.changes > 0 && !isBegun) setIsBegun(true)
  const { values, stored } = form
  useFrozenFields(mode, form)
  const hasNewStock = useStockNews(formId, form)

  const edited: EditedListing = { mode, stored, values, seller, listing }
  // An earlier try has written some of it, or may have: what was typed back since then is still to be saved.
  const isOpen = useSelector(({ listingProgress }) => listingProgress[formId]?.before !== undefined)
  return { form, edited, isChanged: isListingChanged(edited) || isOpen, hasNewStock }
}
