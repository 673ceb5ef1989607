export const CustomBidSheet = () => null
