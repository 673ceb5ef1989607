import { StyleSheet, View } from 'react-native'
import { useIsNarrow } from '../ui/hooks/useIsNarrow.ts'

/** Badges over the corner of a plant's photo. A narrow one has no room for them beside the heart. */
export const PhotoCorner = ({ children }: { children: React.ReactNode }) => (
  <View style={[styles.corner, useIsNarrow() && styles.belowHeart]}>{children}</View>
)

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 11, left: 8 }, belowHeart: { top: 38 } })
