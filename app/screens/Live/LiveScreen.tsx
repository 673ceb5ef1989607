import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** Where people find shows: on air, coming, and worth watching again. */
export const LiveScreen = () => <ScreenFrame back title="Live" />
