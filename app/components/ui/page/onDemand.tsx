import { type ComponentType, createContext, use, useCallback, useEffect, useState } from 'react'
import { fetchPart } from '../../../device/lifecycle/fetchPart'
import { loadCode } from '../../../device/monitoring/uncaught'
import { codeTries } from '../../../device/platform'
import { LoadFailed } from './LoadFailed.tsx'

/** Gets the notice that the component cannot be had, once that is so. */
export type StandIn = (failure?: React.ReactNode) => React.ReactNode
const onlyFailure: StandIn = failure => failure

/** What stands in for a component that is being fetched. */
export const Meanwhile = createContext(onlyFailure)

const likely: (() => void)[] = []
const moment = 1000

/** Whatever leads to the likely ones calls this when it is drawn; its own pictures come first. */
export const prepareLikely = () => {
  const waiting = likely.splice(0)
  if (waiting.length > 0) setTimeout(() => waiting.forEach(prepare => prepare()), moment)
}

interface Options {
  /** Fetched soon after the start. */
  isLikely?: boolean
  /** Fetched together with whatever draws it. */
  isNeeded?: boolean
}

/**
 * A heavy component, fetched when it is first drawn, or before that. React's own way holds back what it has waited for,
 * here up to a third of a second for each screen.
 */
export const onDemand = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isLikely = false, isNeeded = false }: Options = {},
): ComponentType<Props> => {
  let loaded: ComponentType<Props> | undefined
  const fetch = fetchPart(async () => {
    loaded = await loadCode(load)
  }, codeTries)
  const prepare = () => void fetch().catch(() => {})
  if (isLikely) likely.push(prepare)
  if (isNeeded) prepare()

  return function OnDemand(props) {
    const [Loaded, setLoaded] = useState(() => loaded)
    const [hasFailed, setHasFailed] = useState(false)
    const standIn = use(Meanwhile)

    const get = useCallback(() => {
      setHasFailed(false)
      const show = () => setLoaded(() => loaded)
      if (loaded) show()
      else fetch().then(show, () => setHasFailed(true))
    }, [])
    useEffect(get, [get])

    if (Loaded)
      return (
        <Meanwhile value={onlyFailure}>
          <Loaded {...props} />
        </Meanwhile>
      )
    return standIn(hasFailed ? <LoadFailed tryAgain={codeTries > 1 ? get : undefined} /> : undefined)
  }
}
