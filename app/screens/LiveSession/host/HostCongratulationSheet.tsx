export const HostCongratulationSheet = () => null
