import type { Device, Natives } from '../device.ts'
import { size } from './system.ts'

interface Settings {
  readonly enabled?: boolean
  /** Left, top, right, bottom: negative where it begins further inside. */
  readonly hitSlop?: readonly (number | null)[]
}

/** An iPhone lets whoever takes a page by its top pull it away. */
export function gestures({ holds }: Device): Natives {
  const note = (id: number, { enabled, hitSlop }: Settings) => {
    const bottom = hitSlop?.[3]
    if (enabled && typeof bottom === 'number') holds.set(id, size.height + bottom)
    else holds.delete(id)
  }
  return {
    RNGestureHandlerModule: {
      createGestureHandler: (_name: string, id: number, settings: Settings) => note(id, settings),
      setGestureHandlerConfig: note,
      dropGestureHandler: (id: number) => void holds.delete(id),
    },
  }
}
