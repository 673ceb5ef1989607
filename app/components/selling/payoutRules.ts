import { weakMapMemoize } from '@reduxjs/toolkit'
import { yup } from '../../domain/schema.ts'
import { bankRules, required } from './bankRules.ts'

/** The rules for a `PayoutEntry`. */
export const payoutRules = weakMapMemoize((country: string, needsPostalCode: boolean) =>
  yup.object({
    isCompany: yup.boolean().default(false),
    ...bankRules(country),
    postalCode: needsPostalCode ? required : yup.string(),
  }),
)
