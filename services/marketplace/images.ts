import type { Image } from '../records.ts'
import type { Resource } from './document.ts'

/** Every variant is the same file: what the app asks for still decides which ones it gets. */
const variants = [
  'default',
  'square-small',
  'square-small2x',
  'landscape-crop',
  'landscape-crop2x',
  'scaled-small',
  'scaled-medium',
  'scaled-large',
  'scaled-xlarge',
  'facebook',
  'twitter',
  'listing-card',
  'listing-card-2x',
]

export const imageAddress = ({ id }: Pick<Image, 'id'>, origin: string) =>
  `${origin}/services/marketplace/v1/images/${id}`

export const imageResource = (image: Image, origin: string): Resource => ({
  id: image.id,
  type: 'image',
  attributes: () => {
    const file = { url: imageAddress(image, origin), width: image.width, height: image.height }
    return { variants: Object.fromEntries(variants.map(name => [name, { name, ...file }])) }
  },
})
