import type { Data } from '../../app/domain/records/records.ts'
import { shippingSizeOptions } from '../../app/domain/selling/shippingBox.ts'
import { namedId } from '../ids.ts'
import { imageAddress } from '../marketplace/images.ts'
import type { PutOrder } from './put.ts'

/** A plant of a show, which is sold nowhere else. */
export interface LivePlant {
  readonly id: string
  readonly genus: string
  readonly species: string
  /** Cents. */
  readonly price: number
  readonly stock: number
  readonly size: 'small' | 'medium' | 'large' | 'xlarge'
  /** Seconds; only auctions have them. */
  readonly auctionTimer?: string
  readonly isPinned?: boolean
}

export const livePlant = (show: string, createdAt: string, plant: LivePlant): PutOrder => {
  const { id, genus, species, price, stock, size, auctionTimer } = plant
  return {
    kind: 'listing',
    id,
    values: {
      author: 'holly',
      price,
      stock,
      createdAt,
      publicData: {
        genus,
        species,
        tradeName: species,
        type: auctionTimer ? 'auction' : 'sell',
        auctionTimer,
        shippingPackage: shippingSizeOptions.find(option => option.id === size)!.dimension,
        isLive: true,
        isLiveListing: true,
        isPrivate: true,
        liveId: namedId('listings', show),
        canMakeOffers: false,
      },
    },
  }
}

/** The same plant as the live service has it. */
export const savedPlant = (show: string, createdAt: string, plant: LivePlant): Data => {
  const { id, genus, species, price, stock, size, auctionTimer, isPinned = false } = plant
  const listingId = namedId('listings', id)
  return {
    listingId,
    liveId: namedId('listings', show),
    title: `${genus.slice(0, 1).toUpperCase()}${genus.slice(1)} ${species} 🌱`,
    desc: '',
    price,
    quantity: stock,
    isAuction: auctionTimer !== undefined,
    auctionTimer,
    shippingSize: size,
    coverUrl: imageAddress({ id: namedId('plant', listingId) }, 'http://localhost'),
    isPinned,
    type: isPinned ? 'pin' : 'add',
    createdAt,
  }
}
