export const HostSideBar = () => null
