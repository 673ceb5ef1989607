import type { PressableProps } from 'react-native'

/** Phones press a link with their keyboards by themselves. */
export const linkKeys = (_onPress: PressableProps['onPress']) => ({})
