import { StatusBar } from 'react-native'
import { BASE } from './theme.ts'

/** Only Android draws the app below its status bar and tells its height. */
export const StatusHeight: number | undefined = StatusBar.currentHeight ?? undefined
export const HeaderHeight = 3.5 * BASE + (StatusHeight ?? 0)
