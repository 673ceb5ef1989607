/*
 * Shows the plant of an order as a photo with its title, and leads to the listing when pressed.
 * What the caller passes goes before what the store has of the listing, which only fills the gaps.
 */
import { StyleSheet, useWindowDimensions } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingCard } from '../../store/listings/listingSelectors.ts'

/**
 * The title and the cover may be left out; the id may not, since the store lookup, the picture's
 * recycling key and the link all use it.
 */
interface Props {
  id: string
  title?: string
  cover?: string
}

/** A plant that is sold: neither today's price nor whether there are more of it is said here. */
export const OrderedPlant = ({ id, title, cover }: Props) => {
  // Follows the window, so the card is fitted again when that is turned or resized, with BASE left
  // free on either side.
  const { width } = useWindowDimensions()
  const listing = useSelector(selectListingCard(id))
  // Only null or undefined falls through to the listing. With neither there is no picture, and the
  // title stands alone.
  const photo = cover ?? listing?.image
  return (
    <Tap
      style={[styles.plant, { width: width - 2 * BASE }]}
      onPress={() => push('Listing', { screen: 'Listing', params: { listingId: id } })}
    >
      {photo && <Picture source={photo} contentFit="cover" recyclingKey={id} style={styles.photo} />}
      <AppText p bold>
        {title ?? listing?.title}
      </AppText>
    </Tap>
  )
}

const styles = StyleSheet.create({
  plant: { gap: BASE / 2 },
  photo: { height: 220, borderRadius: 12, backgroundColor: materialTheme.COLORS.PHOTO_GROUND },
})
