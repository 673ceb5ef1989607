import type { ComponentType } from 'react'
import { View } from 'react-native'
import type { KeyboardRoomProps } from './KeyboardRoom.tsx'

/** Browsers let the page be moved while their keyboard is open. */
export const KeyboardRoom: ComponentType<KeyboardRoomProps> = View
