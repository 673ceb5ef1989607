import { useEffect, useRef, useState } from 'react'
import { type AddressValue, withPlace } from '../../../domain/place.ts'

interface Field {
  name: string
  value?: AddressValue
  onChangeText: (name: string, address: AddressValue) => void
}

/** A text that is no address yet. */
interface Draft {
  readonly text: string
  /** What stood there when somebody began. */
  readonly before?: AddressValue
  readonly isPicked: boolean
}

/**
 * Keeps a form from shipping to another place than its address field shows: from the first key or pick until the place is
 * known, the record has the text alone and no part of any address.
 */
export function useAddressEntry({ name, value, onChangeText }: Field) {
  const [lookUp, setLookUp] = useState<'running' | 'failed'>()
  const draft = useRef<Draft>(undefined)
  /** Only the last pick counts, and none that was typed over. */
  const turn = useRef(0)
  // The rest of the record may change while a place is looked up.
  const record = useRef(value)
  useEffect(() => {
    record.current = value
  })
  useEffect(
    () => () => {
      turn.current++
    },
    [],
  )

  const report = (place: AddressValue) => {
    record.current = withPlace(record.current, place)
    onChangeText(name, record.current)
  }
  /** None any more, once the form itself has put another address there. */
  const currentDraft = () => (record.current?.address === draft.current?.text ? draft.current : undefined)
  const write = (text: string, isPicked: boolean) => {
    const now = currentDraft()
    draft.current = { text, before: now ? now.before : record.current, isPicked }
    setLookUp(isPicked ? 'running' : undefined)
    report({ address: text })
    return ++turn.current
  }

  return {
    lookUp,
    type: (text: string) => void write(text, false),
    /** Answers whether the address is in the form now. */
    pick: async (text: string, load: () => Promise<AddressValue | undefined>) => {
      const mine = write(text, true)
      const address = await load().catch(() => undefined)
      if (mine !== turn.current) return false
      const isWanted = currentDraft() !== undefined
      setLookUp(isWanted && !address ? 'failed' : undefined)
      if (!isWanted || !address) return false
      draft.current = undefined
      report(address)
      return true
    },
    /** Whoever comes back to a pick that failed may leave it again like a text that was typed. */
    enter: () => {
      if (lookUp !== 'failed' || !draft.current) return
      draft.current = { ...draft.current, isPicked: false }
      setLookUp(undefined)
    },
    /** Without a pick the address from before comes back. Where there was none, the text stays. */
    leave: () => {
      const { isPicked, before } = currentDraft() ?? {}
      if (isPicked || !(before?.address || before?.street1)) return false
      draft.current = undefined
      report(before)
      return true
    },
  }
}
