export const HostStoreSheet = () => null
