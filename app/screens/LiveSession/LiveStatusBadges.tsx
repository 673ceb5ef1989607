import { ViewerCount } from './ViewerCount.tsx'

export const LiveStatusBadges = () => <ViewerCount />
