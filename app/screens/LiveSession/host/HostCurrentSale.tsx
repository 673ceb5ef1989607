export const HostCurrentSale = () => null
