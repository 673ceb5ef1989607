/*
 * Fills a page with a picture and a description, under an optional title and above an optional
 * button. It adds the room for the phone's edges and leaves the middle to `EmptyState`.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { SvgProps } from 'react-native-svg'
import { HighlightedTitle } from '../text/HighlightedTitle.tsx'
import { BASE } from '../theme.ts'
import { EmptyState } from './EmptyState.tsx'

interface Props {
  title?: string
  description: string
  image: React.ComponentType<SvgProps>
  button?: React.ReactNode
}

/** Takes the place of a whole page: nothing is there yet, or nobody is signed in. */
export const EmptyStateScreen = ({ title, description, image: Picture, button }: Props) => {
  // The bottom gets the larger of the inset and 30, not their sum: an inset of 34 gives 34, one of
  // 0 gives 30.
  const { top, bottom } = useSafeAreaInsets()
  // Without a title the description becomes the heading of level 1; with one it is level 2.
  return (
    <View style={[styles.screen, { paddingTop: top + BASE, paddingBottom: Math.max(bottom, 30) }]}>
      {title && <HighlightedTitle>{title}</HighlightedTitle>}
      <EmptyState drawing={<Picture width={140} height={140} />} title={description} isPage={!title} />
      {button && <View style={styles.button}>{button}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flexGrow: 1, paddingHorizontal: BASE },
  button: { alignItems: 'center' },
})
