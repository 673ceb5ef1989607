import { Switch, type SwitchProps } from 'react-native'

export const SystemSwitch = (props: SwitchProps) => <Switch {...props} />
