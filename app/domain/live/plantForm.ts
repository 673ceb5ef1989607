import { enter, type Entered, enteredOf } from '../formValues.ts'
import { getMoney, readDollars } from '../money.ts'
import { type ImagesData, initiaLImagesData, type NewPhoto, photosOf } from '../photoSet.ts'
import type { ListingImage } from '../records/records.ts'
import type { LiveListingEvent } from './events.ts'
import { type LivePlant, titleOf } from './plantValues.ts'

/** What the form for a plant of a show holds. */
export interface PlantFormValues {
  readonly type: 'sell' | 'auction'
  readonly label: string
  /** Whole dollars, as typed. */
  readonly amount: string
  readonly quantity: number
  /** How many there were when that was typed: once some are sold, or another device has written it, it counts no more. */
  readonly foundQuantity?: number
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
}: PlantFormValues): Entered => {
  // They count as typed, so that a form that is kept keeps them, too.
  const values = { type, auctionTimer, shippingSize, ownPlatformShipping, ownShipping }
  return { values, touched: Object.keys(values) }
}

/** With a photo that was taken first. */
export const withFirstPhoto = ({ values, touched }: Entered, photo: NewPhoto): Entered =>
  enteredOf(enter({ stored: {}, values, touched }, 'images', { selectedPhotos: [], photosToAdd: [photo] }))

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

/** How a plant that is not saved yet shows among the others. */
export function plantOfForm(liveId: string, formId: string, { values }: Entered): LiveListingEvent {
  const { images: _images, ...entered } = { ...newPlant, ...(values as Partial<PlantFormValues>) }
  const { label, amount, type, auctionTimer, ...plant } = livePlantOf(liveId, { ...newPlant, ...entered })
  return {
    ...plant,
    type: 'add',
    listingId: formId,
    title: label && titleOf(label),
    price: amount || 0,
    isAuction: type === 'auction',
    auctionTimer: Number(auctionTimer),
  }
}

/** Somebody would miss it: more than choices were made. */
export function isBegun({ values }: Entered) {
  const { label, amount, images = initiaLImagesData } = values as Partial<PlantFormValues>
  return Boolean(label?.trim() || amount || images.photosToAdd.length > 0)
}
