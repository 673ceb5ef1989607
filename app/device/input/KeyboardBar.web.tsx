import type { KeyboardBarProps } from './KeyboardBar.tsx'

export const barHeight = 0
/** A browser's keyboard has a way to close it. */
export const KeyboardBar: React.ComponentType<KeyboardBarProps> = () => null
