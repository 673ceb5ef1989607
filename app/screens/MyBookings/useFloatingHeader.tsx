import { useRef, useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native'
import { Above } from '../../components/ui/Above.tsx'
import { isAndroid } from '../../device/platform'

/**
 * A header that goes away with the rows of a list and is back as soon as one scrolls up, wherever that is. On iPhones,
 * whose lists can be pulled beyond their ends, it is a part of the list.
 */
export function useFloatingHeader(header: React.ReactElement) {
  const [height, setHeight] = useState(90)
  const [translateY] = useState(() => new Animated.Value(0))
  const last = useRef({ offset: 0, hidden: 0 })
  const move = (hidden: number, offset = last.current.offset) => {
    last.current = { offset, hidden }
    translateY.setValue(-hidden)
  }
  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = Math.max(0, nativeEvent.contentOffset.y)
    const { hidden, offset: before } = last.current
    move(Math.min(Math.max(hidden + offset - before, 0), height), offset)
  }
  if (!isAndroid) return { header }
  return {
    above: (
      <Above>
        <Animated.View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          // Keyboards reach it also while it is away.
          onFocus={() => move(0)}
          style={{ transform: [{ translateY }] }}
        >
          {header}
        </Animated.View>
      </Above>
    ),
    header: <View style={{ height }} />,
    coveredHeight: height,
    onScroll: scroll,
  }
}
