import { type ComponentType, createContext, use, useEffect, useState } from 'react'
import { keepTrying } from '../domain/keepTrying.ts'

/** What stands in for a component that is being fetched. */
export const Meanwhile = createContext<React.ReactNode>(null)

/**
 * A heavy component, fetched when it is first drawn; without a connection it keeps trying.
 * React's own way holds back what it has waited for, here up to a third of a second for each screen.
 */
export const onDemand = <Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> => {
  let loading: Promise<void> | undefined
  let loaded: ComponentType<Props> | undefined

  return function OnDemand(props) {
    const [Loaded, setLoaded] = useState(() => loaded)
    const meanwhile = use(Meanwhile)
    useEffect(() => {
      loading ??= keepTrying(load).then(found => void (loaded = found))
      void loading.then(() => setLoaded(() => loaded))
    }, [])
    return Loaded ? <Loaded {...props} /> : meanwhile
  }
}
