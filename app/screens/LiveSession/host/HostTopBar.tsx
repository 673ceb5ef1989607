export const HostTopBar = () => null
