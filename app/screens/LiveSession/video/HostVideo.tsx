import { ShowCall } from './ShowCall.tsx'

/** The host sees what the others see of them. */
export const HostVideo = () => <ShowCall isOnStage />
