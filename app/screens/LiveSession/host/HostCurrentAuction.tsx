export const HostCurrentAuction = () => null
