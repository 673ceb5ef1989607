import type { AccessibilityActionEvent } from 'react-native'

const actions = [{ name: 'increment' }, { name: 'decrement' }]

/**
 * What moves a thumb along its track without a finger on it: here, screen readers. `by` is a part of the track. The role
 * of a slider, as browsers call it, would leave an iPhone's swipes up and down without an effect.
 */
export const sliderKeys = (move: (by: number) => void) => ({
  accessibilityRole: 'adjustable' as const,
  accessibilityActions: actions,
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    move(nativeEvent.actionName === 'increment' ? 0.05 : -0.05),
})
