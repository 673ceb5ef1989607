import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** Where somebody waits for a show to begin. */
export const LiveSessionWaitingScreen = () => <ScreenFrame back title="Live show" />
