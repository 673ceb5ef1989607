import { weakMapMemoize } from '@reduxjs/toolkit'
import { yup } from '../../../domain/schema.ts'
import type { ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { shippingRules, termsRule } from './shippingRules.ts'

const withTerms = weakMapMemoize((shipping: ReturnType<typeof shippingRules>) =>
  yup.object({ ...shipping, termsOfService: termsRule }),
)

/** For a form that asks for shipping and a seller's agreement, and has no rules beside. */
export const shippingSchema = (values: ShippingValues, mayShipFromAbroad: boolean) =>
  withTerms(shippingRules(values, mayShipFromAbroad))
