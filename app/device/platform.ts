import { Dimensions, Platform } from 'react-native'

export const isAndroid = Platform.OS !== 'ios'
export const platformName: 'android' | 'ios' = isAndroid ? 'android' : 'ios'

const { width, height } = Dimensions.get('window')
/** A phone with a notch, whose screens need more room at the bottom. */
export const isIPhoneX = !isAndroid && [width, height].some(side => side === 812 || side === 896)
/** Whether the system may end an app that somebody leaves, be it for the camera, and start it anew on its first page. */
export const mayEndApp: boolean = true
/** Whether animations can run beside the script. */
export const useNativeDriver = true
/** How many milliseconds a list waits between two looks at what comes into view: Android would lose the last one. */
export const scrollPace: number = 0.0001
/** How often to ask for a part of the app: a phone has them all, and one that cannot run never will. */
export const codeTries: number = 1
/** Whether a field in an overlay gets its keyboard at once: Android has none for a window that is still opening. */
export const callsKeyboardAtOnce: boolean = !isAndroid
/** Whether the return key leaves a field of one line, as it closes its keyboard. */
export const returnLeavesField: boolean = true
/** Whether the lines that a field is to have are the most that it grows to, and not the least that it shows. */
export const linesAreMost: boolean = true
