export const ViewerAuctionPanel = () => null
