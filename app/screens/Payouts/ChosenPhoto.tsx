import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  uri: string
  disabled: boolean
  onRemove: () => void
}

export const ChosenPhoto = ({ uri, disabled, onRemove }: Props) => (
  <View style={styles.frame}>
    {/* Else a copy of it would stay among the pictures that the phone keeps. */}
    <Picture source={uri} cachePolicy="memory" contentFit="contain" style={StyleSheet.absoluteFill} />
    <Tap
      aria-label={t('screen:user:RemovePhoto')}
      disabled={disabled}
      reach={reachOf(size)}
      style={styles.remove}
      onPress={onRemove}
    >
      <Icon family="AntDesign" name="close" size={16} color={COLORS.WHITE} />
    </Tap>
  </View>
)

const size = 32
const styles = StyleSheet.create({
  frame: { height: 300 - 2 * BASE, borderRadius: 8, backgroundColor: COLORS.SECONDARY_LIGHT },
  remove: {
    position: 'absolute',
    top: BASE / 2,
    right: BASE / 2,
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PRIMARY,
  },
})
