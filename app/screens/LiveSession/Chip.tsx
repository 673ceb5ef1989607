import { StyleSheet } from 'react-native'
import { VideoText } from '../../components/live/VideoText.tsx'
import { reachOf, Tap, type TapProps } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

const { DARK_VEIL, PALE } = materialTheme.COLORS

interface Props extends Omit<TapProps, 'aria-label' | 'children'> {
  'aria-label': string
  icon?: React.ReactNode
  children: React.ReactNode
}

/** A figure of the show, which opens what is behind it. */
export const Chip = ({ icon, children, ...rest }: Props) => (
  <Tap {...rest} reach={reachOf(height)} style={styles.chip}>
    {icon}
    <VideoText bold size={12} color={PALE}>
      {children}
    </VideoText>
  </Tap>
)

const height = 24
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: height,
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: DARK_VEIL,
  },
})
