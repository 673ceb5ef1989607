import { useRoute } from '@react-navigation/native'
import { createContext, use, useState } from 'react'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useSheet } from '../../../components/live/channel/useSheet.ts'
import type { RouteParams } from '../../../navigation/routes.ts'
import { usePlantsInHand } from './usePlantsInHand.ts'

function useTools() {
  const { openPhotoMode = false } = (useRoute().params ?? {}) as NonNullable<RouteParams['LiveSession']>
  const [wasAskedFor, setWasAskedFor] = useState(false)
  const [isInScreenShotMode, setIsInScreenShotMode] = useState(false)
  if (openPhotoMode !== wasAskedFor) {
    setWasAskedFor(openPhotoMode)
    if (openPhotoMode) setIsInScreenShotMode(true)
  }
  return {
    ...useSheet('addQuickPlantListing'),
    ...useSheet('store'),
    ...useSheet('setNote'),
    ...usePlantsInHand(useOpenShow().liveId),
    isInScreenShotMode,
    setIsInScreenShotMode,
  }
}

const HostTools = createContext<ReturnType<typeof useTools> | undefined>(undefined)

/** The tools with which a host sells while the show goes on. */
export function useHostTools() {
  const tools = use(HostTools)
  if (!tools) throw new Error('Nobody hosts a show here.')
  return tools
}

export const HostToolsProvider = ({ children }: { children: React.ReactNode }) => (
  <HostTools value={useTools()}>{children}</HostTools>
)
