import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import { BASE, kitColors } from '../../components/theme.ts'
import { useHasArrived } from '../../components/useHasArrived.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { FirstPublication } from './FirstPublication.tsx'
import { ListingActions } from './ListingActions.tsx'
import { ListingFooter } from './ListingFooter.tsx'
import { ListingHeadline } from './ListingHeadline.tsx'
import { ListingParallaxHeader } from './ListingParallaxHeader.tsx'
import { ListingSections } from './ListingSections.tsx'
import { ListingSkeleton } from './ListingSkeleton.tsx'
import { ViewCount } from './ViewCount.tsx'

interface Props {
  params: NonNullable<ListingPage>
  isReading: boolean
}

/** The page that sells a plant. */
export const ListingScreen = ({ params, isReading }: Props) => {
  const { listingId = '', isFromLiveSession = false, isJustCreated = false } = params
  // Even where nothing slides, the photos are drawn before what lies further down.
  const hasArrived = useDeferredValue(useHasArrived(), false)

  return (
    <View style={styles.page}>
      <ListingParallaxHeader listingId={listingId}>
        {isReading ? (
          <ListingSkeleton />
        ) : (
          <>
            <View style={styles.top}>
              <ListingActions listingId={listingId} />
              <ListingHeadline listingId={listingId} />
            </View>
            {hasArrived && <ListingSections params={params} />}
          </>
        )}
      </ListingParallaxHeader>
      {!isFromLiveSession && <ListingFooter listingId={listingId} params={params} />}
      {!isReading && <ViewCount listingId={listingId} />}
      {isJustCreated && <FirstPublication listingId={listingId} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: kitColors.WHITE },
  top: { paddingHorizontal: BASE, gap: BASE },
})
