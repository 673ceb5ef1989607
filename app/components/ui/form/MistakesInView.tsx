import { useEffect, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { BASE } from '../theme.ts'
import { FieldScope, useWrongFields } from './wrongFields.tsx'

type Place = React.ComponentRef<typeof View>

interface Props {
  /** Holds the fields, and nothing between them and itself. */
  scroll: React.RefObject<React.ComponentRef<typeof KeyboardScroll> | null>
  /** How often the form was refused. */
  refusals: number
  style?: StyleProp<ViewStyle>
  children: React.ReactNode
}

/** Around the fields of a long form: whenever it is refused, the first one with something wrong comes into view. */
export const MistakesInView = (props: Props) => (
  <FieldScope>
    <Fields {...props} />
  </FieldScope>
)

const Fields = ({ scroll, refusals, style, children }: Props) => {
  const fields = useRef<Place>(null)
  const top = useRef(0)
  const wrong = useWrongFields()

  useEffect(() => {
    const around = fields.current
    if (refusals === 0 || !around) return
    const topOf = (place: Place) =>
      new Promise<number>(resolve =>
        place.measureLayout(
          around,
          (_, y) => resolve(y),
          () => resolve(Infinity),
        ),
      )
    void Promise.all([...wrong].map(({ place }) => topOf(place))).then(tops => {
      const first = Math.min(...tops)
      if (Number.isFinite(first)) scroll.current?.scrollTo({ y: Math.max(0, top.current + first - BASE) })
    })
  }, [refusals, wrong, scroll])

  return (
    <View
      ref={fields}
      style={style}
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y
      }}
    >
      {children}
    </View>
  )
}
