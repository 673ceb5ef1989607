/** The browser build stands in for the Android one. */
export const isAndroid = true
export const platformName: 'android' | 'ios' = 'android'
export const isIPhoneX = false
