import { store } from '../main.ts'
import type { RouteTarget } from '../navigation/routes.ts'
import { navigationRef, openOver } from '../navigation/service.ts'
import { saveInitialRoute } from '../store/app.ts'

type Target = Partial<RouteTarget> | null | undefined

/** The tab bar opens a held target as soon as it stands, or at once. */
export function holdTarget(target: Target) {
  const { screenNavigation, navigationParams = {} } = target ?? {}
  if (screenNavigation) store.dispatch(saveInitialRoute({ screenNavigation, navigationParams }))
}

/** Opens what a notification asks for; a screen that is already on top opens anew. */
export function openTarget(target: Target) {
  if (!navigationRef.isReady()) holdTarget(target)
  else if (target?.screenNavigation) openOver(target.screenNavigation, target.navigationParams, true)
}
