/** The navigators listen to a phone's back button themselves. */
export const takeBackButton = (_screensBehind: () => number, _goBack: () => void) => ({ follow() {}, release() {} })
