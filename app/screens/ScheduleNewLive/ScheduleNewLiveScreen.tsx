import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** Plans a show, or changes one. */
export const ScheduleNewLiveScreen = () => <ScreenFrame back title="Schedule" />
