export const incomingSubTab = 'incomingSubTab'
export const pastSubTab = 'pastSubTab'
export type SubTab = typeof incomingSubTab | typeof pastSubTab
