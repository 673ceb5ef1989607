import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import { inside, type RootStackParams, type RouteName } from './routes.ts'

export const navigationRef = createNavigationContainerRef<RootStackParams>()

const wayTo = (name: RouteName): readonly string[] => [
  ...((inside as Record<string, readonly string[]>)[name] ?? []),
  name,
]

/** Opens a route from anywhere, and comes back to it with the new params where it is already open. */
export function navigate(name: RouteName, params: object = {}, goBackIfSame = false) {
  if (!navigationRef.isReady()) return
  if (goBackIfSame && navigationRef.getCurrentRoute()?.name === name) goBackNavigation()
  const [first = name, ...rest] = wayTo(name)
  const way = rest.reduceRight<object>(
    (inner, screen) => ({ screen, params: inner, initial: false, pop: true }),
    params,
  )
  navigationRef.dispatch({
    ...CommonActions.navigate(first, way, { pop: true }),
    target: navigationRef.getRootState()?.key,
  })
}

export const canGoBack = () => navigationRef.isReady() && navigationRef.canGoBack()

export const goBackNavigation = () => {
  if (canGoBack()) navigationRef.goBack()
}

/** Back to the first screen of the current stack. */
export const popToPopNavigation = () => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop())
}
