import { StyleSheet, View } from 'react-native'
import type { CardLayout } from '../../../components/listings/cardSizes.ts'
import { ListingRow } from '../../../components/listings/ListingRow.tsx'
import { ListingTile } from '../../../components/listings/ListingTile.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import type { ListingData } from '../../../domain/records/listingData.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { Shown } from '../Shown.tsx'
import { useListings } from '../useListings.ts'
import { leaf } from './Avatars.tsx'

const hour = 60 * 60_000
const inHours = (hours: number) => new Date(Date.now() + hours * hour).toISOString()

const plant = (_id: string, publicData: ListingData, values: Partial<Listing> = {}): Listing => ({
  _id,
  id: { uuid: _id },
  name: 'Philodendron Pink Princess 🌱',
  price: { amount: 5000, currency: 'USD' },
  images: [{ url: leaf }],
  authorUserName: 'rowan',
  publicData: { type: 'sell', location: { city: 'Portland', state: 'OR' }, ...publicData },
  metadata: {},
  ...values,
})
const auction = { type: 'auction', canMakeOffers: false } as const

const plants = [
  plant('plain', {}),
  plant('tags', { canMakeOffers: true, variegation: 'yes', allowedShippingCountries: ['US'] }),
  plant('auction', { ...auction, auctionDate: inHours(51) }, { authorIsVerified: true }),
  plant('urgent', { ...auction, auctionDate: inHours(2), canMakeOffers: true, variegation: 'yes', ownShipping: true }),
  plant('closed', { ...auction, closedAuction: true }),
  plant('sold out', { inStock: false, ownPlatformShipping: true }, { isSoldOut: true }),
  plant(
    'long',
    { ownPlatformShipping: true, location: { city: 'Rancho Santa Margarita', state: 'CA' } },
    {
      name: 'Philodendron Melanochrysum × Gloriosum, the large one with four leaves 🌱',
      authorUserName: 'the_greenhouse_at_the_end_of_the_road',
      authorIsVerified: true,
      price: { amount: 1_234_500, currency: 'USD' },
    },
  ),
  plant('bare', { location: {} }, { images: [], authorUserName: undefined }),
]

const cards = (layout: CardLayout, ids: readonly string[]) =>
  ids.map(id => <ListingTile key={id} id={id} layout={layout} />)

const row = { title: 'Trending Plants', description: 'Most popular on the Marketplace', seeAll: () => {} }

export const Plants = () => {
  useListings(plants)
  return (
    <>
      <Shown as="two columns">
        <View style={styles.columns}>
          {cards(
            'column',
            plants.map(({ _id }) => _id),
          )}
        </View>
      </Shown>
      <Shown as="in a carousel">
        <View style={styles.strip}>{cards('carousel', ['tags', 'long'])}</View>
      </Shown>
      <Shown as="in a row, on their way and not found">
        <View style={styles.rows}>
          <ListingRow {...row} ids={['tags', 'long']}>
            {id => <ListingTile key={id} id={id} layout="carousel" />}
          </ListingRow>
          <ListingRow {...row}>{() => null}</ListingRow>
          <ListingRow {...row} tryAgain={() => {}}>
            {() => null}
          </ListingRow>
        </View>
      </Shown>
      <Shown as="alone">{cards('large', ['long'])}</Shown>
    </>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, marginHorizontal: -BASE },
  rows: { marginHorizontal: -BASE },
  strip: { flexDirection: 'row', gap: 4, overflow: 'hidden' },
})
