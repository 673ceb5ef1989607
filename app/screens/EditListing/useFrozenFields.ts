import equal from 'fast-deep-equal'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import type { EditorMode } from '../../domain/selling/listingStart.ts'
import type { ListingForm } from './editorForm.ts'

/** Of a published auction, only what is said of its plant can still change. */
const isFrozen: Readonly<Record<keyof ListingFormValues, boolean>> = {
  type: true,
  images: true,
  primaryPhoto: true,
  genus: false,
  tradeName: false,
  description: false,
  plantType: false,
  additional: false,
  currency: true,
  price: true,
  stock: true,
  canMakeOffers: true,
  reservePrice: true,
  auctionDate: true,
  allowedShippingCountries: true,
  shipWorldwideFromOutdoorUs: true,
  shippingAddressFrom: true,
  shippingPackage: true,
  ownShipping: true,
  ownPlatformShipping: true,
  termsOfService: false,
}
const names = Object.keys(isFrozen) as (keyof ListingFormValues)[]

/** A listing may be published elsewhere while its form is open: what can no longer change shows what is stored again. */
export function useFrozenFields(mode: EditorMode, { values, stored, resetField }: ListingForm) {
  if (mode !== 'published') return
  for (const name of names) {
    const isFixed = name === 'type' || (stored.type === 'auction' && isFrozen[name])
    if (isFixed && !equal(values[name], stored[name])) resetField(name)
  }
}
