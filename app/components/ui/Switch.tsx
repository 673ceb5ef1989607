import type { SwitchProps } from 'react-native'
import { SystemSwitch } from '../../device/appearance/SystemSwitch'
import { isAndroid } from '../../device/platform'
import { materialTheme } from './theme.ts'

const { SWITCH_ON, SWITCH_OFF } = materialTheme.COLORS

export const Switch = ({ value = false, ...rest }: SwitchProps) => (
  <SystemSwitch
    value={value}
    trackColor={{ false: SWITCH_OFF, true: SWITCH_ON }}
    thumbColor={isAndroid ? (value ? SWITCH_ON : SWITCH_OFF) : undefined}
    ios_backgroundColor={SWITCH_OFF}
    {...rest}
  />
)
