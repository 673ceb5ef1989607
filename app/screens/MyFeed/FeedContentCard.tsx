import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { VerifiedBadge } from '../../components/users/VerifiedBadge.tsx'
import { logClickAdFeed } from '../../device/monitoring/analytics'
import type { FeedCard } from '../../store/app.ts'
import { cellGap, cellHeight, useCellWidth } from './cellSizes.ts'
import { EditorialCard } from './EditorialCard.tsx'

interface Props {
  card: FeedCard
  openPage: (url: string) => void
}

/** A card of the editors, among the plants: in place of one, or of a whole row. */
export const FeedContentCard = ({ card, openPage }: Props) => {
  const { title, content, isHorizontal, isVerified } = card
  const window = useWindowDimensions().width
  const column = useCellWidth()
  const size = isHorizontal ? { width: window, aspectRatio: 16 / 9 } : { width: column, height: cellHeight }
  return (
    <EditorialCard
      card={card}
      text={content}
      log={() => logClickAdFeed(title ?? '', 'feed', isHorizontal ? 'horizontal' : 'vertical')}
      openPage={openPage}
      style={[styles.cell, size]}
    >
      {isVerified && (
        <View style={styles.verified}>
          <VerifiedBadge size={30} />
        </View>
      )}
    </EditorialCard>
  )
}

const styles = StyleSheet.create({
  cell: { marginBottom: cellGap },
  verified: { position: 'absolute', top: 10, right: 10 },
})
