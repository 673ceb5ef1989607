/** The navigators listen to a phone's back button themselves. */
export const takeBackButton = (_screensBehind: () => number, _goBack: () => void) => ({ follow() {}, release() {} })

/** So do a phone's own dialogs. */
export const useBackToClose = (_isOpen: boolean, _close: () => void) => undefined
