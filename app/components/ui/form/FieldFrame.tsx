import { useId, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { useMistakeAnnouncement } from '../hooks/useAnnouncement.ts'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { FramedContext } from './framed.ts'
import { useWrongField } from './wrongFields.tsx'

const { COLORS } = materialTheme

/** What every form field understands, whatever it edits. */
export interface FieldProps {
  /** Path of the value in the form: "price", "deliveryAddress.street1". */
  name: string
  label?: string
  placeholder?: string
  /** Shown whenever there is one: the form decides when. */
  error?: string
  /** Forms hand it along with the rest; whether an error shows is up to `error`. */
  touched?: unknown
  /** Called with the name of the field. */
  onBlur?: (name: string) => void
  small?: boolean
  disabled?: boolean
}

interface Props extends Pick<FieldProps, 'label' | 'error' | 'small'>, ViewProps {
  labelSize?: number
  labelColor?: string
  /** At the right of the label: a way to more information. */
  aside?: React.ReactNode
  hideDivider?: boolean
  errorSize?: number
}

/** The look that all fields share: bold label, what is edited, a thin line that turns red, and why it did. */
export const FieldFrame = ({ label, error, small, aside, children, ...props }: Props) => {
  const { labelSize = small ? 14 : 16, labelColor = COLORS.TRUE_BLACK, hideDivider, errorSize = 12, ...rest } = props
  const errorId = useId()
  const { place, control } = useWrongField(Boolean(error))
  useMistakeAnnouncement(error)
  const [isInUse, setIsInUse] = useState(false)
  const framed = useMemo(() => ({ label, error, errorId, control, setIsInUse }), [label, error, errorId, control])

  return (
    <View ref={place} {...rest} style={[styles.field, rest.style]}>
      {label || aside ? (
        <View style={styles.head}>
          <AppText bold size={labelSize} color={labelColor} style={styles.label}>
            {label}
          </AppText>
          {aside}
        </View>
      ) : null}
      <FramedContext value={framed}>{children}</FramedContext>
      {!hideDivider && <View style={[styles.divider, isInUse && styles.inUse, Boolean(error) && styles.wrong]} />}
      {error ? (
        <AppText id={errorId} role="alert" aria-live="polite" size={errorSize} color={COLORS.ERROR}>
          {error}
        </AppText>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { marginBottom: BASE },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE / 2 },
  label: { flexShrink: 1 },
  // As high as its thickest line, so that nothing moves when it becomes that.
  divider: {
    height: 2,
    marginBottom: BASE / 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.INPUT,
  },
  inUse: { borderTopWidth: 2, borderTopColor: COLORS.PRIMARY },
  wrong: { borderTopColor: COLORS.ERROR },
})
