import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import { BASE } from '../../components/ui/theme.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { FirstPublication } from './FirstPublication.tsx'
import { ListingActions } from './ListingActions.tsx'
import { ListingFooter } from './ListingFooter.tsx'
import { ListingHeadline } from './ListingHeadline.tsx'
import { ListingParallaxHeader } from './ListingParallaxHeader.tsx'
import { ListingSections } from './ListingSections.tsx'
import { ListingSkeleton } from './ListingSkeleton.tsx'

interface Props {
  params: NonNullable<ListingPage>
  isReading: boolean
  /** False while the page slides into its place. */
  hasArrived: boolean
}

/** The page that sells a plant. */
export const ListingScreen = ({ params, isReading, hasArrived }: Props) => {
  const { listingId = '', isFromLiveSession = false, isJustCreated = false } = params
  // What lies further down would make the page stutter; even where nothing slides, the photos come first.
  const drawsAll = useDeferredValue(hasArrived, false)

  return (
    <>
      <ListingParallaxHeader
        listingId={listingId}
        footer={!isFromLiveSession && <ListingFooter listingId={listingId} params={params} />}
      >
        {isReading ? (
          <ListingSkeleton />
        ) : (
          <>
            <View style={styles.top}>
              <ListingActions listingId={listingId} />
              <ListingHeadline listingId={listingId} params={params} />
            </View>
            {drawsAll && <ListingSections params={params} />}
          </>
        )}
      </ListingParallaxHeader>
      {isJustCreated && !isReading && <FirstPublication listingId={listingId} />}
    </>
  )
}

const styles = StyleSheet.create({ top: { paddingHorizontal: BASE, gap: BASE } })
