import { createContext, use, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import type { View } from 'react-native'
import { leadOn, leadTo } from '../../../device/input/leadTo'

type Place = React.ComponentRef<typeof View>

interface WrongField {
  readonly place: Place
  /** What one types into or presses; without it, the place has several. */
  readonly control: React.RefObject<Place | null>
}
type WrongFields = Set<WrongField>

/** What is wrong in the part of a page, in the page, or in a sheet over it: the innermost comes first. */
const Around = createContext<readonly [WrongFields, ...WrongFields[]]>([new Set()])

/** Fields that belong together: whoever is refused here is led to none of the page beneath. */
export const FieldScope = ({ children }: { children: React.ReactNode }) => {
  const around = use(Around)
  const [own] = useState<WrongFields>(() => new Set())
  return <Around value={useMemo(() => [own, ...around] as const, [own, around])}>{children}</Around>
}

export const useWrongFields = () => use(Around)[0]

/** For whatever says that something is wrong with it. */
export function useWrongField<Control extends Place>(isWrong: boolean) {
  const place = useRef<Place>(null)
  const control = useRef<Control>(null)
  const around = use(Around)
  useEffect(() => {
    if (!isWrong || !place.current) return
    const field = { place: place.current, control }
    for (const fields of around) fields.add(field)
    return () => {
      for (const fields of around) fields.delete(field)
    }
  }, [isWrong, around])
  return { place, control }
}

const follows = 4

/** Whoever sent a form that is refused goes on at the first field with something wrong. A late refusal interrupts nobody. */
export function useLeadToMistake(refusals: number, isLate: boolean) {
  const fields = useWrongFields()
  const lead = useEffectEvent((place: Place) => (isLate ? leadOn : leadTo)(place))
  useEffect(() => {
    if (refusals === 0) return
    const [first] = [...fields].sort((a, b) => (a.place.compareDocumentPosition(b.place) & follows ? -1 : 1))
    if (first) lead(first.control.current ?? first.place)
  }, [refusals, fields])
}
