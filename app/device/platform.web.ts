/** The browser build stands in for the Android one. */
export const isAndroid = true
export const platformName: 'android' | 'ios' = 'android'
export const isIPhoneX = false
/** Whether the system may end an app that somebody leaves, and start it anew on its first page. */
export const mayEndApp: boolean = false
/** Whether animations can run beside the script. */
export const useNativeDriver = false
/**
 * How many milliseconds a list waits between two looks at what comes into view: each makes the browser measure the whole
 * page. What it draws beyond the edges lasts longer than that.
 */
export const scrollPace: number = 64
/** How often to ask for a part of the app, which has to be fetched. */
export const codeTries: number = 4
/** Whether a field in an overlay gets its keyboard at once. */
export const callsKeyboardAtOnce: boolean = true
/** Whether the return key leaves a field of one line. */
export const returnLeavesField: boolean = false
/** Whether the lines that a field is to have are the most that it grows to, and not the least that it shows. */
export const linesAreMost: boolean = false
