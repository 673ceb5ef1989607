import { Switch as SystemSwitch, type SwitchProps } from 'react-native'
import { isAndroid } from '../device/platform'
import { materialTheme } from './theme.ts'

const { SWITCH_ON, SWITCH_OFF } = materialTheme.COLORS

/** Only browsers read it: there the track is solid, and a thumb of the same colour would vanish on it. */
const inBrowsers: object = { activeThumbColor: SWITCH_OFF }

export const Switch = ({ value = false, ...rest }: SwitchProps) => (
  <SystemSwitch
    value={value}
    trackColor={{ false: SWITCH_OFF, true: SWITCH_ON }}
    thumbColor={isAndroid ? (value ? SWITCH_ON : SWITCH_OFF) : undefined}
    ios_backgroundColor={SWITCH_OFF}
    {...inBrowsers}
    {...rest}
  />
)
