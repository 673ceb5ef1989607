import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { type ScrollView, View } from 'react-native'
import { CardCarousel } from '../../components/ui/lists/CardCarousel.tsx'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import type { LiveShow } from '../../store/live/shows.ts'
import { HeroDots } from './HeroDots.tsx'
import { HeroLiveCard } from './HeroLiveCard.tsx'
import { useHeroSide } from './heroSizes.ts'
import { useRested } from './useRested.ts'

/** Cards to leaf through. Whatever a newer list puts before it, the show in the middle stays there. */
export const HeroCards = ({ shows }: { shows: readonly LiveShow[] }) => {
  const side = useHeroSide()
  const isStill = useLessMotion()
  const strip = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const progress = useRef(0)
  const [middle, setMiddle] = useState({ place: 0, id: shows[0]?.id })

  const found = shows.findIndex(({ id }) => id === middle.id)
  const place = found < 0 ? Math.min(middle.place, shows.length - 1) : found
  if (place !== middle.place || shows[place]?.id !== middle.id) setMiddle({ place, id: shows[place]?.id })

  const watched = useRested(middle.id)
  // Those beyond the edges are drawn once the first ones are there.
  const [isWhole, setIsWhole] = useState(false)
  if (watched && !isWhole) setIsWhole(true)

  const go = useCallback((to: number, animated: boolean) => strip.current?.scrollTo({ x: to * side, animated }), [side])
  useLayoutEffect(() => {
    if (Math.round(progress.current) === place) return
    progress.current = place
    go(place, false)
  }, [go, place])

  const onMove = useCallback(
    (at: number) => {
      progress.current = at
      const next = Math.min(Math.max(Math.round(at), 0), shows.length - 1)
      setMiddle(now => (now.place === next ? now : { place: next, id: shows[next]?.id }))
    },
    [shows],
  )

  return (
    <View>
      <CardCarousel ref={strip} side={side} onMove={onMove}>
        {shows.map((show, index) =>
          isWhole || index < 2 ? (
            <HeroLiveCard key={show.id} show={show} isFocus={show.id === watched} />
          ) : (
            <View key={show.id} />
          ),
        )}
      </CardCarousel>
      <HeroDots count={shows.length} place={place} goTo={index => go(index, !isStill)} />
    </View>
  )
}
