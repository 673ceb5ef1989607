import { useState } from 'react'
import { useSelector } from '../../store/hooks.ts'
import type { ListingForm } from './editorForm.ts'

/**
 * The form shows how many there are by now, whatever was typed: whoever did had another number before them. Answers
 * whether somebody else has changed that since it was opened, be it to the number that was typed.
 */
export function useStockNews(formId: string, { stored, resetField }: ListingForm) {
  const own = useSelector(({ listingProgress }) => listingProgress[formId]?.stock)
  const [seen, setSeen] = useState({ stock: stored.stock, isNews: false })
  if (stored.stock !== seen.stock) {
    setSeen({ stock: stored.stock, isNews: seen.isNews || stored.stock !== own })
    resetField('stock')
  }
  return seen.isNews
}
