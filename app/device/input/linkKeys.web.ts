import type { PressableProps } from 'react-native'

/** The Enter key presses by itself only what a browser takes for a link of its own. */
export const linkKeys = (onPress: PressableProps['onPress']) => ({
  onKeyUp: (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress?.(event as never)
  },
})
