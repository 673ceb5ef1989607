/** The seller plans, and the way to become a host. */
export const LiveMembershipsStrip: React.FC = () => null
