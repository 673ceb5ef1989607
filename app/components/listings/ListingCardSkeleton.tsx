/*
 * Draws placeholders in the width and photo height of a card, so that the list moves little when
 * the card itself arrives.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../ui/Skeleton.tsx'
import { type CardLayout, isInColumn, photoHeight, textHeight, useCardWidth } from './cardSizes.ts'

/** Keeps the room of a card that is on its way. */
export const ListingCardSkeleton = ({ layout }: { layout: CardLayout }) => (
  <View style={{ width: useCardWidth(layout) }}>
    <Skeleton height={photoHeight} radius={0} />
    <View style={[styles.text, isInColumn(layout) && styles.inColumn]}>
      <Skeleton height={14} width={60} />
      <Skeleton height={12} width="80%" />
    </View>
  </View>
)

/**
 * The height is fixed here but only a minimum in the card, which may grow with its text. The left
 * paddings match the card's.
 */
const styles = StyleSheet.create({
  text: { height: textHeight, paddingTop: 8, paddingLeft: 2, gap: 8 },
  inColumn: { paddingLeft: 8 },
})
