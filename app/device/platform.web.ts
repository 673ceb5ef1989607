/** The browser build stands in for the Android one. */
export const isAndroid = true
export const platformName: 'android' | 'ios' = 'android'
export const isIPhoneX = false
/** Whether animations can run beside the script. */
export const useNativeDriver = false
/** How often to ask for a part of the app, which has to be fetched. */
export const codeTries: number = 4
/** Whether a field in an overlay gets its keyboard at once. */
export const callsKeyboardAtOnce: boolean = true
