import { useMemo, useState } from 'react'

type Sheet<Name extends string> = { readonly [Flag in `${Name}Modal`]: boolean } & {
  readonly [Operation in `${'open' | 'close'}${Capitalize<Name>}Modal`]: () => void
}

/** A sheet of the room that several parts of it open and close: `useSheet('users')` gives `usersModal` and its two operations. */
export function useSheet<Name extends string>(name: Name): Sheet<Name> {
  const [isOpen, setIsOpen] = useState(false)
  return useMemo(() => {
    const its = `${name.charAt(0).toUpperCase()}${name.slice(1)}Modal`
    return {
      [`${name}Modal`]: isOpen,
      [`open${its}`]: () => setIsOpen(true),
      [`close${its}`]: () => setIsOpen(false),
    } as Sheet<Name>
  }, [name, isOpen])
}
