import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** Who moderates a show. */
export const SelectLiveModeratorsScreen = () => <ScreenFrame back title="Moderators" />
