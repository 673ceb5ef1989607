import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** Asks to be let in as a host. */
export const LiveBetaNeedPermissionScreen = () => <ScreenFrame back title="Live selling" />
