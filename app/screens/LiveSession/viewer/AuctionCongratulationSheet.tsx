export const AuctionCongratulationSheet = () => null
