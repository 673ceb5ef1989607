import { weakMapMemoize } from '@reduxjs/toolkit'
import { shippingRules, termsRule } from '../../components/selling/shippingRules.ts'
import { yup } from '../../domain/schema.ts'
import type { ShippingValues } from '../../domain/shipFrom.ts'

const withTerms = weakMapMemoize((shipping: ReturnType<typeof shippingRules>) =>
  yup.object({ ...shipping, termsOfService: termsRule }),
)

export const invoiceShippingRules = (values: ShippingValues, mayShipFromAbroad: boolean) =>
  withTerms(shippingRules(values, mayShipFromAbroad))
