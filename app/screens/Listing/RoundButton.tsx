import { StyleSheet } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import type { IconSource } from '../../components/ui/iconFamilies.ts'
import { reachOf, Tap, type TapProps } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { onPhotos } from './onPhotos.ts'
import { buttonSize } from './useHeaderSize.ts'

const { COLORS } = materialTheme

interface Props extends Pick<TapProps, 'onPress' | 'onLongPress'> {
  'aria-label': string
  icon: IconSource
}

export const RoundButton = ({ icon, ...rest }: Props) => (
  <Tap {...rest} reach={reachOf(buttonSize)} style={styles.button}>
    <Icon {...icon} size={20} color={COLORS.ICON} />
  </Tap>
)

const styles = StyleSheet.create({
  button: {
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    ...onPhotos,
  },
})
