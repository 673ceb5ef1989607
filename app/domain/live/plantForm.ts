import { getMoney, readDollars } from '../money.ts'
import { type ImagesData, initiaLImagesData, photosOf } from '../photoSet.ts'
import type { ListingImage } from '../records/records.ts'
import type { LiveListingEvent } from './events.ts'
import type { LivePlant } from './plantValues.ts'

/** What the form for a plant of a show holds. */
export interface PlantFormValues {
  readonly type: 'sell' | 'auction'
  readonly label: string
  /** Whole dollars, as typed. */
  readonly amount: string
  readonly quantity: number
  /** Seconds. */
  readonly auctionTimer: string
  readonly shippingSize: string
  /** "I Pay"; with neither flag the buyer pays. Both only decide whether the size of the box is asked for. */
  readonly ownPlatformShipping: boolean
  readonly ownShipping: boolean
  readonly images: ImagesData
}

export const newPlant: PlantFormValues = {
  type: 'auction',
  label: '',
  amount: '',
  quantity: 1,
  auctionTimer: '60',
  shippingSize: 'medium',
  ownPlatformShipping: false,
  ownShipping: false,
  images: initiaLImagesData,
}

/** With these the next plant begins: its name, price and photo are always its own. */
export const choicesOf = ({
  type,
  auctionTimer,
  shippingSize,
  ownPlatformShipping,
  ownShipping,
}: PlantFormValues): Partial<PlantFormValues> => ({
  type,
  auctionTimer,
  shippingSize,
  ownPlatformShipping,
  ownShipping,
})

/** As the form shows a plant that is there already. */
export const enteredPlant = (
  { title = '', price, quantity = 0, isAuction, auctionTimer, shippingSize }: Omit<LiveListingEvent, 'type'>,
  images?: readonly ListingImage[],
): PlantFormValues => ({
  ...newPlant,
  type: isAuction ? 'auction' : 'sell',
  label: title.replace('🌱', '').trim(),
  amount: price ? String(getMoney(price)) : '',
  quantity,
  auctionTimer: String(auctionTimer ?? newPlant.auctionTimer),
  shippingSize: shippingSize ?? newPlant.shippingSize,
  images: photosOf(images),
})

export const livePlantOf = (liveId: string, values: PlantFormValues): LivePlant => {
  const { label, amount, quantity, type, auctionTimer, shippingSize } = values
  return {
    liveId,
    label: label.trim().replace(/\s+/g, ' '),
    amount: 100 * readDollars(amount),
    quantity,
    type,
    auctionTimer,
    shippingSize,
  }
}
