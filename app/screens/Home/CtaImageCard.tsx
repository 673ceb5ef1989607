import { StyleSheet, View } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  image: number
  title: string
  /** What a tap does, in a word or two. */
  action: string
  handleGoTo: () => void
}

/** A picture that invites to go somewhere. */
export const CtaImageCard = ({ image, title, action, handleGoTo }: Props) => (
  <Tap role="link" style={styles.card} pressedStyle={styles.pressed} onPress={handleGoTo}>
    <Picture source={image} contentFit="cover" style={styles.picture} />
    <AppText bold h3 color={COLORS.PRIMARY} style={styles.title}>
      {title}
    </AppText>
    <View style={styles.action}>
      <AppText bold size={15} color={COLORS.WHITE}>
        {action}
      </AppText>
    </View>
  </Tap>
)

const styles = StyleSheet.create({
  card: {
    aspectRatio: 1,
    margin: BASE / 3.2,
    padding: 1.5 * BASE,
    gap: BASE,
    alignItems: 'flex-start',
    borderRadius: 8,
    overflow: 'hidden',
  },
  pressed: {},
  picture: { position: 'absolute', inset: 0 },
  title: { maxWidth: '75%' },
  action: {
    paddingHorizontal: 1.25 * BASE,
    paddingVertical: BASE / 2,
    borderRadius: 2 * BASE,
    backgroundColor: COLORS.PRIMARY,
  },
})
