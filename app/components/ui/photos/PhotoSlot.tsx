import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Icon } from '../Icon.tsx'
import { MaterialIcon } from '../MaterialIcon.tsx'
import { Picture } from '../Picture.tsx'
import { Tap } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

const { PRIMARY, PHOTO_GROUND } = materialTheme.COLORS

interface Props {
  'aria-label': string
  photo?: string
  /** Of several the first asks for a photo, the others for more. */
  asksForMore?: boolean
  disabled?: boolean
  onPress: () => void
}

/** Room for a photo, a third of the screen wide; a tap fills it or takes the photo away again. */
export const PhotoSlot = ({ photo, asksForMore = false, ...tap }: Props) => {
  const side = useWindowDimensions().width / 3 - 15
  return (
    <Tap {...tap} style={[styles.slot, { width: side, height: side }, photo ? styles.full : styles.empty]}>
      {photo ? (
        <>
          <Picture source={photo} contentFit="cover" style={StyleSheet.absoluteFill} />
          <View style={styles.badge}>
            <Icon family="AntDesign" name="close" size={14} color={COLORS.WHITE} />
          </View>
        </>
      ) : (
        <MaterialIcon name={asksForMore ? 'plus-box-multiple' : 'camera-plus'} size={28} color={PRIMARY} />
      )}
    </Tap>
  )
}

const badge = 24
const styles = StyleSheet.create({
  slot: { borderRadius: 8, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  full: { backgroundColor: PHOTO_GROUND },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: PRIMARY },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: badge,
    height: badge,
    borderRadius: badge / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PRIMARY,
  },
})
