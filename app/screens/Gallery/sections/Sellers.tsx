import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { FollowUserButton } from '../../../components/users/FollowUserButton.tsx'
import { ListingSellerInfo } from '../../../components/users/ListingSellerInfo.tsx'
import { PeopleStrip } from '../../../components/users/PeopleStrip.tsx'
import { PersonBubble } from '../../../components/users/PersonBubble.tsx'
import { now } from '../../../device/clock'
import type { User } from '../../../domain/records/records.ts'
import { updateRecords } from '../../../store/entities.ts'
import { authSucceeded } from '../../../store/session.ts'
import { createAppStore } from '../../../store/store.ts'
import { Shown } from '../Shown.tsx'
import { leaf } from './Avatars.tsx'

const people: Record<string, Partial<User>> = {
  ivy: { displayName: 'Ivy M', metadata: { username: 'ivy', starVouchNumberOfReviews: 3, starVouchTotalRating: 14 } },
  moss: { displayName: 'Moss T', metadata: { username: 'moss', verified: true, starVouchNumberOfReviews: 2 } },
  live: { displayName: 'Holly P', metadata: { username: 'holly', international: true }, publicData: { liveAt: now() } },
  long: {
    displayName: 'Bartholomew Featherstonehaugh-Cholmondeley',
    metadata: {
      username: 'bartholomews-tropical-greenhouse',
      starter: true,
      starVouchNumberOfReviews: 120,
      starVouchTotalRating: 580,
    },
  },
}

/** A store of its own, where everything can be pressed and nothing is sent. */
function createSellers() {
  const store = createAppStore([], {}, () => {})
  const createdAt = new Date('2021-05-01')
  const users = Object.entries(people).map(([id, person], index) => [
    id,
    { _id: id, createdAt, numberOfFollowers: 10 * index, ...person },
  ])
  const listings = [...Object.keys(people), 'unread'].map(authorId => [authorId, { _id: authorId, authorId }])
  store.dispatch(authSucceeded())
  store.dispatch(
    updateRecords({
      myUser: () => ({ id: 'me', publicData: { followed: ['moss'] } }),
      users: () => Object.fromEntries(users),
      listings: () => Object.fromEntries(listings),
    }),
  )
  return store
}

const bubbles: Record<string, React.ComponentProps<typeof PersonBubble>> = {
  photo: { username: 'ivy', profilePicture: leaf, onPress: () => {} },
  news: { username: 'rowan', profilePicture: leaf, hasNews: true, isVerified: true, onPress: () => {} },
  live: { username: 'holly', displayName: 'Holly P', isLive: true, onPress: () => {} },
  both: { username: 'moss', displayName: 'Moss T', isLive: true, hasNews: true, onPress: () => {} },
  fits: { username: 'fifteen_letters', displayName: 'Ivy M', onPress: () => {} },
  long: { username: 'sixteen__letters', displayName: 'Ivy M', onPress: () => {} },
  none: { onPress: () => {} },
}
const renderBubble = (id: string) => <PersonBubble {...bubbles[id]!} />

export const Sellers = () => {
  const [store] = useState(createSellers)
  return (
    <Provider store={store}>
      <Shown as="follow button: with the number of followers, one's own" row>
        <FollowUserButton userId="ivy" />
        <FollowUserButton userId="moss" />
        <FollowUserButton userId="long" isCurrentUser />
      </Shown>
      <Shown as="light">
        <View style={styles.halves}>
          <View style={styles.half}>
            <FollowUserButton isLight userId="ivy" />
          </View>
          <View style={styles.half}>
            <FollowUserButton isLight userId="moss" />
          </View>
        </View>
      </Shown>
      <Shown as="extra light">
        <View style={styles.dark}>
          <FollowUserButton isExtraLight userId="ivy" />
          <FollowUserButton isExtraLight userId="moss" />
        </View>
      </Shown>
      <Shown as="who sells a plant: with a rating, verified, live, long names, not known yet">
        {[...Object.keys(people), 'unread'].map(id => (
          <View key={id} style={styles.seller}>
            <ListingSellerInfo listingId={id} />
          </View>
        ))}
      </Shown>
      <Shown as="a strip: photo, news, live, both, long names, nothing known">
        <PeopleStrip people={Object.keys(bubbles)} renderPerson={renderBubble} />
      </Shown>
      <Shown as="small">
        <ListingSellerInfo isSmall listingId="moss" />
        <ListingSellerInfo isSmall listingId="unread" />
      </Shown>
    </Provider>
  )
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', gap: BASE / 2 },
  half: { flex: 1 },
  dark: {
    flexDirection: 'row',
    gap: BASE,
    padding: BASE,
    borderRadius: 8,
    backgroundColor: materialTheme.COLORS.TRUE_BLACK,
  },
  seller: { paddingVertical: BASE / 2 },
})
