import { weakMapMemoize } from '@reduxjs/toolkit'
import { shippingRules, termsRule } from '../../components/selling/shippingRules.ts'
import type { ImagesData } from '../../domain/photoSet.ts'
import { yup } from '../../domain/schema.ts'
import type { ShippingValues } from '../../domain/shipFrom.ts'

export interface InvoiceShipping extends ShippingValues {
  /** By the id of the invoice. */
  readonly images: Readonly<Record<string, ImagesData>>
  readonly termsOfService: boolean
}

const withTerms = weakMapMemoize((shipping: ReturnType<typeof shippingRules>) =>
  yup.object({ ...shipping, termsOfService: termsRule }),
)

export const invoiceShippingRules = (values: ShippingValues, mayShipFromAbroad: boolean) =>
  withTerms(shippingRules(values, mayShipFromAbroad))
