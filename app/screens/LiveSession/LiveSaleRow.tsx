export const LiveSaleRow = () => null
