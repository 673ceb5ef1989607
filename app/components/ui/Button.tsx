import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { type ButtonLook, buttonLook, disabledLook } from './buttonLook.ts'
import { reachOf, Tap, type TapProps } from './Tap.tsx'
import { AppText } from './text/AppText.tsx'

export interface ButtonProps extends ButtonLook, Omit<TapProps, 'style' | 'children' | 'reach'> {
  title?: React.ReactNode
  icon?: React.ReactNode
  iconRight?: boolean
  /** A spinner takes the place of the title, and taps do nothing. */
  loading?: boolean
  width?: number | `${number}%`
  height?: number
  fontSize?: number
  containerStyle?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  /** Accepted for the callers that name the solid look. */
  primary?: boolean
  solidSecondary?: boolean
}

export const Button = (props: ButtonProps) => {
  const {
    title,
    icon,
    iconRight,
    loading = false,
    disabled,
    width,
    height = 57,
    fontSize = 15,
    onPress,
    ...rest
  } = props
  const { containerStyle, buttonStyle, titleStyle, ...tap } = rest
  const look = buttonLook(props, width)
  const off = disabled ? disabledLook(props) : undefined
  const ink = StyleSheet.flatten([look.title, titleStyle, off?.title])
  const blockHeight = props.circleSecondary ? (width as number) : height

  return (
    <View style={[{ minHeight: blockHeight, width: width ?? '100%', maxWidth: '100%' }, containerStyle]}>
      <Tap
        {...tap}
        disabled={disabled}
        aria-busy={loading}
        onPress={loading ? undefined : onPress}
        reach={reachOf(blockHeight)}
        style={[styles.frame, look.frame, buttonStyle, off?.frame]}
      >
        <View style={[styles.content, iconRight && styles.iconRight, loading && styles.hidden]}>
          {icon}
          {typeof title === 'string' ? (
            <AppText bold center size={fontSize} color={ink?.color as string} style={ink}>
              {title}
            </AppText>
          ) : (
            title
          )}
        </View>
        {loading && <ActivityIndicator aria-hidden style={styles.spinner} color={ink?.color} />}
      </Tap>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  iconRight: { flexDirection: 'row-reverse' },
  // The title keeps its room, so that the button stays as wide as it was.
  hidden: { opacity: 0 },
  spinner: { position: 'absolute' },
})
