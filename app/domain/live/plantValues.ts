import { USDCurrency } from '../currencies.ts'
import type { ListingData } from '../records/listingData.ts'
import type { ListingValues } from '../selling/listingValues.ts'
import type { ShipFromAddress } from '../selling/shipFrom.ts'
import { shippingSizeOptions } from '../selling/shippingBox.ts'

/** A plant of a show, as its host's forms hold it. */
export interface LivePlant {
  readonly liveId: string
  /** Its genus, then the rest of its name. */
  readonly label: string
  /** Cents; in an auction what it begins with. */
  readonly amount: number
  readonly quantity: number
  readonly type?: 'sell' | 'auction'
  /** Seconds. */
  readonly auctionTimer?: string | number
  /** The id of a standard box. */
  readonly shippingSize?: string
  /** Whence it ships; an edit leaves that alone. */
  readonly address?: ShipFromAddress
  readonly isListingHidden?: boolean
  readonly isPriceHidden?: boolean
  readonly hasFullFeesForSeller?: boolean
}

/** What a listing keeps of such a plant, and how many there are. */
export interface LiveListingValues extends ListingValues {
  readonly quantity: number
  readonly publicData: ListingData
}

/** Every plant of a show bears a leaf behind its name. */
export const titleOf = (label: string) => `${label.trim()} 🌱`

export function getLiveListingValues({
  liveId,
  label,
  amount,
  quantity,
  type = 'sell',
  auctionTimer = 10,
  shippingSize,
  address,
  isListingHidden = false,
  isPriceHidden = false,
  hasFullFeesForSeller = false,
}: LivePlant): LiveListingValues {
  const [genus = '', ...rest] = label.split(' ')
  const species = rest.join(' ')
  const shippingPackage = shippingSizeOptions.find(({ id }) => id === shippingSize)?.dimension
  return {
    title: titleOf(label),
    description: '',
    quantity,
    price: { amount, currency: USDCurrency.id },
    publicData: {
      isLive: true,
      liveId,
      currentAmount: amount,
      isListingHidden,
      isPriceHidden,
      auctionTimer,
      genus: genus.toLowerCase(),
      species,
      hybrid: 'no',
      rooted: 'no',
      variegation: 'no',
      importedRecently: 'no',
      plantType: 'plant',
      type,
      hasFullFeesForSeller,
      canMakeOffers: true,
      ...(shippingPackage && { shippingPackage }),
    },
    ...(address && { privateData: { shippingAddressFrom: address } }),
  }
}
