import { useEffect, useState } from 'react'

const moment = 600

/** A value that has stayed the same for a moment; nothing while it changes, as when somebody leafs on. */
export function useRested<Value>(value: Value) {
  const [rested, setRested] = useState<Value>()
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), moment)
    return () => clearTimeout(timer)
  }, [value])
  return rested === value ? rested : undefined
}
