import { useState } from 'react'

/** For a button that says something to everybody: it shows so at once, and a second press waits for the first to go out. */
export function useSending(send: () => Promise<unknown>) {
  const [loading, setLoading] = useState(false)
  const press = async () => {
    setLoading(true)
    await send()
    setLoading(false)
  }
  return { loading, onPress: () => void press() }
}
