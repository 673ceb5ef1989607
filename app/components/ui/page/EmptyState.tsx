import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../Button.tsx'
import { Icon } from '../Icon.tsx'
import type { IconSource } from '../iconFamilies.ts'
import { AppLogo } from '../pictures/AppLogo.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props {
  icon?: IconSource
  /** In place of an icon; the leaves of the app where neither is given. */
  drawing?: React.ReactNode
  title: string
  /** Nothing else on the page has a title. */
  isPage?: boolean
  text?: string
  button?: Pick<ButtonProps, 'title' | 'onPress' | 'loading'>
}

/** What a screen shows when there is nothing to show: an empty list, an error, no connection. */
export const EmptyState = ({
  icon,
  drawing = <AppLogo width={124} height={96} />,
  title,
  isPage,
  text,
  button,
}: Props) => (
  <View style={styles.state}>
    <View style={[styles.picture, icon && styles.circle]}>
      {icon ? <Icon {...icon} size={36} color={COLORS.PRIMARY} /> : drawing}
    </View>
    <AppText h6 bold center role="heading" aria-level={isPage ? 1 : 2}>
      {title}
    </AppText>
    {text && (
      <AppText p muted center style={styles.text}>
        {text}
      </AppText>
    )}
    {button && <Button {...button} width={240} height={48} containerStyle={styles.button} />}
  </View>
)

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 2 * BASE, gap: BASE / 2 },
  picture: { minHeight: 6 * BASE, marginBottom: BASE / 2, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 6 * BASE, borderRadius: 3 * BASE, backgroundColor: COLORS.SECONDARY_LIGHT },
  text: { maxWidth: 300 },
  button: { marginTop: BASE },
})
