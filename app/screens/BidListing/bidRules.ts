import { weakMapMemoize } from '@reduxjs/toolkit'
import { wholeDollars } from '../../components/ui/form/fieldRules.ts'
import { yup } from '../../domain/schema.ts'

const step = 100

/** Made once for each standing bid, in cents. Whoever leads may send the same once more: its answer may have got lost. */
export const bidRules = weakMapMemoize((current = 0, isLeading = false) =>
  yup.object({ price: wholeDollars((current + (isLeading ? 0 : step)) / 100) }),
)
