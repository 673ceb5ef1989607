import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import { useScreenReader } from '../../device/appearance/useScreenReader'
import { whileInFront } from '../../device/lifecycle/inFront'
import type { HeroSlide } from '../../store/app.ts'
import { HomeSlide } from './HomeSlide.tsx'

const { COLORS } = materialTheme
/** How long a slide shows before the next one comes by itself. */
const lookMs = 6000

interface Props {
  hero: readonly Partial<HeroSlide>[]
  height: number
  openPage: (url: string) => void
}

/** What the editors put first, one slide after the other. */
export const HomeShowcaseSection = ({ hero, height, openPage }: Props) => {
  const { width } = useWindowDimensions()
  const strip = useRef<ScrollViewInstance>(null)
  const [place, setPlace] = useState(0)
  const [isHeld, setIsHeld] = useState(false)

  const { length } = hero
  const isStill = [useLessMotion(), useScreenReader(), isHeld].includes(true)
  const isTurning = !isStill && length > 1
  useFocusEffect(
    useCallback(() => {
      if (!isTurning) return
      const turn = () => strip.current?.scrollTo({ x: ((place + 1) % length) * width })
      return whileInFront(() => {
        const timer = setInterval(turn, lookMs)
        return () => clearInterval(timer)
      })
    }, [isTurning, length, place, width]),
  )

  if (hero.length === 0) return null
  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
        onTouchStart={() => setIsHeld(true)}
        onTouchEnd={() => setIsHeld(false)}
        onTouchCancel={() => setIsHeld(false)}
        onFocus={() => setIsHeld(true)}
        onBlur={() => setIsHeld(false)}
      >
        {hero.map((slide, index) => (
          <HomeSlide
            key={slide.id ?? index}
            slide={slide}
            isFirst={index === 0}
            size={{ width, height }}
            openPage={openPage}
          />
        ))}
      </ScrollView>
      {hero.length > 1 && (
        <View style={styles.dots}>
          {hero.map((slide, index) => (
            <View key={slide.id ?? index} style={[styles.dot, index === place && styles.current]} />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: BASE,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 4,
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.DEFAULT, opacity: 0.4 },
  current: { opacity: 1 },
})
