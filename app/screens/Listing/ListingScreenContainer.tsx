import { StyleSheet, View } from 'react-native'
import { ListingGone } from '../../components/listings/ListingGone.tsx'
import { useHasArrived } from '../../components/ui/hooks/useHasArrived.ts'
import { Header } from '../../components/ui/page/Header.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { ListingScreen } from './ListingScreen.tsx'
import { useListing } from './useListing.ts'

const { COLORS } = materialTheme

type Params = NonNullable<ListingPage>

/** A link can bring another plant to an open page, which then starts anew but has no way to slide. */
export const ListingScreenContainer = ({ route: { params = {} } }: { route: { params?: Params } }) => {
  const hasArrived = useHasArrived()
  return <Listing key={params.listingId} params={params} hasArrived={hasArrived} />
}

const Listing = ({ params, hasArrived }: { params: Params; hasArrived: boolean }) => {
  const { stage, load } = useListing(params.listingId ?? '', params.alreadyFetched)
  if (stage === 'page' || stage === 'reading')
    return <ListingScreen params={params} isReading={stage === 'reading'} hasArrived={hasArrived} />
  return (
    <View style={styles.page}>
      <Header back />
      {stage === 'gone' ? <ListingGone /> : <LoadFailed isPage tryAgain={load} />}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.WHITE } })
