/*
 * Draws a round button that floats in the lower right corner of its container. The caller decides
 * when it is there and what a tap does.
 */
import { StyleSheet } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** For whoever has gone back far in a conversation. */
export const ToNewest = ({ onPress }: { onPress: () => void }) => (
  <Tap aria-label={t('screen:messages:Newest')} style={styles.button} onPress={onPress}>
    <Icon family="Feather" name="chevron-down" size={24} color={materialTheme.COLORS.PRIMARY} />
  </Tap>
)

const { COLORS } = materialTheme
/**
 * As it is positioned absolutely, it moves nothing in the list when it comes or goes. The radius
 * of 22 is half of the side, which makes the circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: BASE,
    bottom: BASE,
    width: 44,
    height: 44,
    borderWidth: 1,
    borderColor: COLORS.BORDER_COLOR,
    borderRadius: 22,
    backgroundColor: COLORS.WHITE,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: `0 2px 8px ${COLORS.SHADOW}`,
  },
})
