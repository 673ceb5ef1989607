import { LiveStatusBadges } from '../LiveStatusBadges.tsx'

export const HostTopBar = () => <LiveStatusBadges />
