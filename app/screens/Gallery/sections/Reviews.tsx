import { ReviewCard } from '../../../components/orders/ReviewCard.tsx'
import { ReviewMediaView } from '../../../components/orders/ReviewMediaView.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const media = `${settings.webBaseUrl}/services/media/reviews`
const photo = `<photo>${media}/photo.png</photo>`
const film = `<video>${media}/film.mp4</video>`
const author = { _id: 'ivy', displayName: 'Ivy M' }
const long =
  'Arrived in two days, warm and without a single broken leaf. The roots fill the pot, and a new leaf is already ' +
  'unfolding. Rowan also told me how much light it wants, and wrapped it so well that I kept the paper for my own swaps.'

export const Reviews = () => (
  <>
    <Shown as="a long text, to read on">
      <ReviewCard left showAllContent content={long} rating={5} author={author} />
    </Shown>
    <Shown as="its beginning, with a photo">
      <ReviewCard left content={long + photo} rating={4} author={author} />
    </Shown>
    <Shown as="one word, film and photo">
      <ReviewCard left content={`Lovely! ${film}${photo}`} rating={1} author={author} />
    </Shown>
    <Shown as="centred, by a closed account">
      <ReviewCard content={`Exactly the plant in the photos.${photo}`} rating={3} />
    </Shown>
    <Shown as="photo and film that cannot be loaded">
      <ReviewMediaView content={(film + photo).replaceAll('/reviews/', '/lost/')} />
    </Shown>
    <Shown as="large film and photo">
      <ReviewMediaView canShare content={film + photo} />
    </Shown>
  </>
)
