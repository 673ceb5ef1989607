import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** After a show: thanks, and other shows. */
export const LiveSessionFinishedScreen = () => <ScreenFrame back title="Live show" />
