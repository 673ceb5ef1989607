import { useIsFocused } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from './Button.tsx'
import { useSettled } from './useSettled.ts'

/** As long as somebody impatient goes on tapping: what they mean lay here before. */
const moment = 1200

interface Props extends ButtonProps {
  /** Whether it does so now; a button that leads somewhere first may turn into this one. */
  binds?: boolean
}

/**
 * The button that spends money or binds somebody. It takes no press, of a key neither, until it has been in sight and
 * ready for a moment.
 */
export const BindingButton = ({ binds = true, disabled, onPress, containerStyle, ...rest }: Props) => {
  const isReady = useIsFocused() && binds && !disabled
  const isMeant = useSettled(isReady, moment) || !binds
  return (
    <Button
      {...rest}
      disabled={disabled}
      onPress={isMeant ? onPress : undefined}
      containerStyle={[containerStyle, !isMeant && styles.untouched]}
    />
  )
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } })
