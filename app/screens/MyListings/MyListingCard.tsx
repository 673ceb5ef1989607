import { StyleSheet, View } from 'react-native'
import { SoldOutVeil } from '../../components/listings/SoldOutVeil.tsx'
import { useListingCard } from '../../components/listings/useListingCard.ts'
import { openEditor } from '../../components/selling/openEditor.ts'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { unnamed } from '../../domain/selling/listingValues.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'

const { COLORS } = materialTheme

export const photoHeight = 140

interface Props {
  id: string
  /** For a draft to be known by, as long as it has no name. */
  draftNumber?: number
}

/** One's own plant; a tap opens it in the editor. */
export const MyListingCard = ({ id, draftNumber }: Props) => {
  const listing = useListingCard(id)
  if (!listing) return null

  const isDraft = draftNumber !== undefined
  const hasName = listing.title && listing.title !== unnamed
  const title = isDraft && !hasName ? t('screen:myListings:MyDraft', { index: draftNumber }) : listing.title
  const isClosed = !isDraft && listing.isClosed
  const isSoldOut = !isDraft && !listing.inStock
  const says = [
    title,
    isSoldOut && t('screen:listing:SoldOut'),
    isClosed && t('screen:listing:MyListingIsClosed'),
    isDraft && t('screen:listing:MyListingContinueDraft'),
  ]
  return (
    <Tap aria-label={says.filter(Boolean).join(', ')} style={styles.card} onPress={() => openEditor({ listingId: id })}>
      <View style={styles.photo}>
        <Picture
          source={listing.image || settings.defaultPhotoUrl}
          contentFit="cover"
          recyclingKey={id}
          style={styles.image}
        />
        {isSoldOut ? <SoldOutVeil /> : isClosed && <View style={styles.veil} />}
      </View>
      <AppText size={20} numberOfLines={2} style={styles.name}>
        {title}
      </AppText>
      {isClosed && (
        <AppText size={16} numberOfLines={2} color={COLORS.URGENT}>
          {t('screen:listing:MyListingIsClosed')}
        </AppText>
      )}
      {isDraft && (
        <AppText bold underline size={14} color={COLORS.INFO}>
          {t('screen:listing:MyListingContinueDraft')}
        </AppText>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  card: { paddingRight: BASE / 2, paddingBottom: BASE, gap: 4 },
  name: { paddingRight: BASE / 2 },
  photo: { height: photoHeight, borderRadius: 8, overflow: 'hidden', backgroundColor: COLORS.PHOTO_GROUND },
  image: { width: '100%', height: '100%' },
  veil: { position: 'absolute', inset: 0, backgroundColor: COLORS.SOLD_OUT_VEIL },
})
