import { type ComponentType, createContext, use, useEffect, useState } from 'react'
import { keepTrying } from '../device/keepTrying'

/** What stands in for a component that is being fetched. */
export const Meanwhile = createContext<React.ReactNode>(null)

const likely: (() => void)[] = []
const moment = 1000

/** Whatever leads to the likely ones calls this when it is drawn; its own pictures come first. */
export const prepareLikely = () => {
  const waiting = likely.splice(0)
  if (waiting.length > 0) setTimeout(() => waiting.forEach(prepare => prepare()), moment)
}

/**
 * A heavy component, fetched when it is first drawn, a likely one before that; without a connection it keeps trying.
 * React's own way holds back what it has waited for, here up to a third of a second for each screen.
 */
export const onDemand = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isLikely = false } = {},
): ComponentType<Props> => {
  let loading: Promise<void> | undefined
  let loaded: ComponentType<Props> | undefined
  const prepare = () => (loading ??= keepTrying(load).then(found => void (loaded = found)))
  if (isLikely) likely.push(prepare)

  return function OnDemand(props) {
    const [Loaded, setLoaded] = useState(() => loaded)
    const meanwhile = use(Meanwhile)
    useEffect(() => {
      void prepare().then(() => setLoaded(() => loaded))
    }, [])
    return Loaded ? <Loaded {...props} /> : meanwhile
  }
}
