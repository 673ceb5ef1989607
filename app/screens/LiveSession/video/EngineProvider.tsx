import { createContext, type RefObject, use, useRef } from 'react'
import type { EngineHandle } from '../../../components/live/video/engineHandle.ts'
import { useSelector } from '../../../store/hooks.ts'

const EngineContext = createContext<RefObject<EngineHandle | null>>({ current: null })

/** What moves the room's video call; empty until the video is shown. */
export const useEngine = () => use(EngineContext)

/** What the call sends of this device's microphone and camera; nothing while there is no call. */
export function useOwnDevices() {
  const engine = useEngine()
  return useSelector(() => engine.current?.local)
}

export const EngineProvider = ({ children }: { children: React.ReactNode }) => (
  <EngineContext value={useRef<EngineHandle>(null)}>{children}</EngineContext>
)
