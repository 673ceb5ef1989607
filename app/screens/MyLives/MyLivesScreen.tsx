import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** The shows that somebody hosts. */
export const MyLivesScreen = () => <ScreenFrame back title="My lives" />
