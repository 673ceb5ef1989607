import { type ComponentProps, type ComponentRef, useImperativeHandle, useRef } from 'react'
import { TextInput } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'

/** Room for the lines above and below a field. */
const clearance = 24

/**
 * A form in a sheet that is lifted above the keyboard, and loses height to it: the field in use stays in view. The
 * package's own way would lift it once more.
 */
export const LiftedScroll = ({ ref, ...props }: ComponentProps<typeof KeyboardAwareScrollView>) => {
  const scroll = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null)
  const seen = useRef({ top: 0, height: 0 })
  useImperativeHandle(ref, () => scroll.current!)

  const keepField = (animated: boolean) => {
    const content = scroll.current?.getInnerViewRef()
    if (!content) return
    TextInput.State.currentlyFocusedInput()?.measureLayout(
      content,
      (_, y, __, height) => {
        const { current: view } = seen
        const [first, last] = [Math.max(0, y - clearance), y + height + clearance - view.height]
        if (first < view.top) scroll.current?.scrollTo({ y: first, animated })
        else if (last > view.top) scroll.current?.scrollTo({ y: Math.min(first, last), animated })
      },
      // It stands elsewhere.
      () => {},
    )
  }
  return (
    <KeyboardAwareScrollView
      {...props}
      ref={scroll}
      enabled={false}
      onScroll={({ nativeEvent }) => {
        seen.current.top = nativeEvent.contentOffset.y
      }}
      onLayout={({ nativeEvent }) => {
        seen.current.height = nativeEvent.layout.height
        keepField(false)
      }}
      onFocus={() => keepField(true)}
    />
  )
}
