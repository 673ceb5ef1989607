import { ScrollView, StyleSheet, View } from 'react-native'
import { EmptyState } from '../../components/EmptyState.tsx'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { NoListingsYet, PageFooter } from '../../components/listing/aroundListings.tsx'
import { ListingGrid } from '../../components/listing/ListingGrid.tsx'
import { ListingTile } from '../../components/listing/ListingTile.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import type { Ids } from '../../store/paging.ts'

interface Props {
  ids: Ids
  /** There is nothing to show yet. */
  isWaiting: boolean
  /** Missing unless something went wrong. */
  tryAgain?: () => void
}

/** The plants that somebody saved with a heart. */
export const MyWishListScreen = ({ ids, isWaiting, tryAgain }: Props) => {
  const title = (
    <View style={styles.title}>
      <HighlightedTitle>{t('screen:wishlist:Title')}</HighlightedTitle>
    </View>
  )
  const footer = tryAgain && <PageFooter isLoading={false} tryAgain={tryAgain} />

  if (ids.length > 1 && !isWaiting)
    return <ListingGrid ids={ids} ListHeaderComponent={title} ListFooterComponent={footer} />
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {title}
      {isWaiting ? (
        <NoListingsYet isLoading />
      ) : ids[0] ? (
        <View style={styles.single}>
          <ListingTile id={ids[0]} layout="large" />
          {footer}
        </View>
      ) : tryAgain ? (
        <LoadFailed tryAgain={tryAgain} />
      ) : (
        <NothingSaved />
      )}
    </ScrollView>
  )
}

const NothingSaved = () => (
  <EmptyState
    icon={{ family: 'Feather', name: 'heart' }}
    title={t('screen:membership:FavPlant')}
    button={{ title: t('screen:form:Explore'), onPress: () => navigate('Home') }}
  />
)

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  title: { paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  single: { paddingHorizontal: BASE },
})
