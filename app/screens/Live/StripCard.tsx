import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

export const side = 150

interface Props {
  /** What this card and those after it are, up to the next with a title. */
  title?: string
  color?: string
  /** Over the foot of the picture. */
  name?: string
  onPress: () => void
  children: React.ReactNode
}

/** A picture that leads somewhere, with a title above it. */
export const StripCard = ({ title, color = COLORS.PRIMARY, name, onPress, children }: Props) => (
  <Tap role="link" aria-label={[title, name].filter(Boolean).join(', ')} style={styles.card} onPress={onPress}>
    <AppText bold color={color} numberOfLines={1}>
      {/* Without a title the pictures still stand in one line. */}
      {title ?? '\u00a0'}
    </AppText>
    <View style={styles.frame}>
      {children}
      {name && (
        <AppText bold center size={12} color={COLORS.WHITE} numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      )}
    </View>
  </Tap>
)

const styles = StyleSheet.create({
  card: { width: side, gap: BASE / 4 },
  frame: {
    height: side,
    overflow: 'hidden',
    alignItems: 'center',
    borderRadius: 15,
    backgroundColor: COLORS.TRUE_BLACK,
  },
  name: { position: 'absolute', left: BASE / 2, right: BASE / 2, bottom: 5 },
})
