import { VideoText } from '../VideoText.tsx'

export const PulsingText = VideoText
