import { StyleSheet, View } from 'react-native'
import { BASE, materialTheme } from '../ui/theme.ts'
import { VideoText } from './VideoText.tsx'

/** Over the picture, in place of controls that have nothing left to do: says why. */
export const VideoPill = ({ children }: { children: string }) => (
  <View style={styles.pill}>
    <VideoText bold center numberOfLines={1}>
      {children}
    </VideoText>
  </View>
)

const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: BASE,
    borderRadius: 25,
    backgroundColor: materialTheme.COLORS.VIDEO_PILL,
  },
})
