import { StyleSheet } from 'react-native'
import { Pulse } from '../device/Pulse'
import { t } from '../i18n/t.ts'
import { AppLogo } from './AppLogo.tsx'

interface Props {
  small?: boolean
  /** Shows the logo without its pulse. */
  noEffect?: boolean
}

export const LogoLoader = ({ small = false, noEffect = false }: Props) => (
  <Pulse
    kind="grow"
    duration={500}
    still={noEffect}
    style={styles.loader}
    role="progressbar"
    aria-label={t('screen:listing:Loading')}
  >
    <AppLogo width={small ? 108 : 245} height={small ? 74 : 168} />
  </Pulse>
)

const styles = StyleSheet.create({ loader: { marginTop: 15, alignSelf: 'center' } })
