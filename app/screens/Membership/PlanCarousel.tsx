import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { type ScrollView, useWindowDimensions } from 'react-native'
import { CardCarousel } from '../../components/ui/lists/CardCarousel.tsx'
import { useLessMotion } from '../../device/appearance/useLessMotion'

/** How long the first card shows before the carousel moves on by itself. */
const firstLookMs = 1000

/** So that a price fits into a card, however large the type. */
const least = 175

interface Props {
  /** The card to move on to, unless somebody has already done something here. */
  startAt: number
  /** Somebody came for that card: it is there at once. */
  isWanted: boolean
  isInUse: boolean
  children: React.ReactElement[]
}

/** The seller plans; the one that matters most comes into the middle by itself. */
export const PlanCarousel = ({ startAt, isWanted, isInUse, children }: Props) => {
  const side = Math.min(Math.max(useWindowDimensions().width - 90, least), 340)
  const isStill = useLessMotion()
  const strip = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const progress = useRef(0)
  const note = useCallback((at: number) => void (progress.current = at), [])

  useLayoutEffect(() => {
    if (isWanted) strip.current?.scrollTo({ x: startAt * side, animated: false })
  }, [isWanted, startAt, side])

  const isOpen = useIsFocused()
  const moveOn = useEffectEvent(() => {
    if (isInUse || progress.current > 0.5) return
    strip.current?.scrollTo({ x: startAt * side, animated: !isStill })
  })
  useEffect(() => {
    if (!isOpen) return
    const timer = setTimeout(() => moveOn(), firstLookMs)
    return () => clearTimeout(timer)
  }, [isOpen])

  return (
    <CardCarousel ref={strip} side={side} onMove={note}>
      {children}
    </CardCarousel>
  )
}
