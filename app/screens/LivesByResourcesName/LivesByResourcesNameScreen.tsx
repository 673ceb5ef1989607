import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'

/** All shows of a strip. */
export const LivesByResourcesNameScreen = () => <ScreenFrame back title="Lives" />
