import { useEffect } from 'react'
import type { Handed } from '../../../navigation/routes.ts'
import { dropHanded, readHanded } from '../../../navigation/service.ts'

interface Props {
  route: { params?: { handedKey?: string } }
}

/** A screen that is opened by `openWith`: what it was handed are its props. After a reload of the page it has none. */
export const handedTo = <Name extends keyof Handed>(name: Name, Screen: React.ComponentType<Partial<Handed[Name]>>) =>
  function Opened({ route }: Props) {
    const key = route.params?.handedKey
    useEffect(() => () => dropHanded(key), [key])
    // Opened once more, by the second of two quick taps, it starts afresh.
    const handed = readHanded(name, key) ?? ({} as Partial<Handed[Name]>)
    return <Screen key={key} {...handed} />
  }
