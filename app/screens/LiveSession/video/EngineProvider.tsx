import { createContext, type RefObject, use, useRef } from 'react'
import type { EngineHandle } from '../../../components/live/video/engineHandle.ts'

const EngineContext = createContext<RefObject<EngineHandle | null>>({ current: null })

/** What moves the room's video call; empty until the video is shown. */
export const useEngine = () => use(EngineContext)

export const EngineProvider = ({ children }: { children: React.ReactNode }) => (
  <EngineContext value={useRef<EngineHandle>(null)}>{children}</EngineContext>
)
