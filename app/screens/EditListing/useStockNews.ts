import { useState } from 'react'
import type { ListingForm } from './editorForm.ts'

/**
 * The form shows how many there are by now, whatever was typed: whoever did had another number before them. Answers
 * whether that changed since it was opened, other than by a save of its own.
 */
export function useStockNews({ values, stored, resetField }: ListingForm) {
  const [seen, setSeen] = useState({ stored: stored.stock, typed: values.stock, isNews: false })
  if (stored.stock !== seen.stored) {
    const isNews = seen.isNews || stored.stock !== seen.typed
    setSeen({ stored: stored.stock, typed: stored.stock, isNews })
    resetField('stock')
  } else if (values.stock !== seen.typed) setSeen({ ...seen, typed: values.stock })
  return seen.isNews
}
