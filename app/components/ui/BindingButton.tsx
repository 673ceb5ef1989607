import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { type Pressable, StyleSheet } from 'react-native'
import { Button, type ButtonProps } from './Button.tsx'
import { useSettled } from './hooks/useSettled.ts'
import { sinceTapIn } from './lastTap.ts'

/** Whoever taps impatiently taps again within this time. */
const moment = 800

interface Props extends ButtonProps {
  /** Whether it does so now; a button that leads somewhere first may turn into this one. */
  binds?: boolean
}

/**
 * The button that spends money or binds somebody. Where it comes to lie under a finger that was just tapping, it takes
 * no press until that has stopped: what was meant lay there before.
 */
export const BindingButton = ({ binds = true, disabled, onPress, containerStyle, ...rest }: Props) => {
  const place = useRef<React.ComponentRef<typeof Pressable>>(null)
  const isReady = useSettled(useIsFocused() && binds && !disabled)
  const [isFree, setIsFree] = useState(false)
  useEffect(() => {
    if (!isReady) return
    let timer: ReturnType<typeof setTimeout>
    const look = () =>
      place.current?.measureInWindow((...box) => {
        const wait = moment - sinceTapIn(...box)
        if (wait > 0) timer = setTimeout(look, wait)
        else setIsFree(true)
      })
    look()
    return () => {
      clearTimeout(timer)
      setIsFree(false)
    }
  }, [isReady])

  const isMeant = (isReady && isFree) || !binds
  return (
    <Button
      {...rest}
      ref={place}
      disabled={disabled}
      onPress={isMeant ? onPress : undefined}
      containerStyle={[containerStyle, !isMeant && styles.untouched]}
    />
  )
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } })
