export const BuyingCongratulationSheet = () => null
