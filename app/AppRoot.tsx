import { useAppState } from './AppRoot/useAppState.ts'
import { useBackButton } from './AppRoot/useBackButton.ts'
import { useLinks } from './AppRoot/useLinks.ts'
import { useNotifications } from './AppRoot/useNotifications.ts'
import { usePushes } from './AppRoot/usePushes.ts'
import { useScreenViews } from './AppRoot/useScreenViews.ts'
import { useStart } from './AppRoot/useStart.ts'
import { onDemand } from './components/ui/page/onDemand.tsx'

const AppTree = onDemand(async () => (await import('./AppTree.tsx')).AppTree)

/** Listens to everything that reaches the app from outside, and draws the tree once start-up is done. */
export const AppRoot = () => {
  const banner = usePushes()
  useNotifications()
  useLinks()
  useAppState()
  useBackButton()
  useScreenViews()
  return <AppTree isStarted={useStart()} banner={banner} />
}
