import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { now } from '../../device/clock'
import {
  type CardEntry,
  type EnteredCard,
  groupCardNumber,
  groupExpiry,
  isCardNumber,
  isExpiryAhead,
  isSecurityCode,
} from '../../domain/buying/cardEntry.ts'
import { isTypedAtEnd } from '../../domain/isTypedAtEnd.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { FormInput } from '../ui/form/FormInput.tsx'
import { useForm } from '../ui/form/useForm.ts'
import { BASE } from '../ui/theme.ts'

const schema = yup.object({
  number: yup.string().test({
    message: t('screen:form:StripeError:incorrect_number'),
    test: (number = '') => isCardNumber(number),
  }),
  expiry: yup.string().test({
    message: t('screen:form:StripeError:invalid_expiry_year'),
    test: (expiry = '') => isExpiryAhead(expiry, now()),
  }),
  securityCode: yup.string().test({
    message: t('screen:form:StripeError:incorrect_cvc'),
    test: (code = '', { parent }) => isSecurityCode(code, (parent as { number?: string }).number ?? ''),
  }),
  postalCode: yup.string().trim().required(t('screen:cards:PostalCodeRequired')),
})
const initial = { number: '', expiry: '', securityCode: '', postalCode: '' }

type Group = (text: string) => string

interface Props {
  onChange: (card?: EnteredCard) => void
  onSubmit?: () => void
}

/** The fields of a card for browsers, where the vendor has none for us. */
export const CardFields = ({ onChange, onSubmit }: Props) => {
  const form = useForm({ schema, initial, live: true })
  const { values, isValid, change } = form
  const tell = useEffectEvent((typed: CardEntry) => onChange(isValid ? { typed } : undefined))
  useEffect(() => tell(values), [values])

  const inGroups = (name: 'number' | 'expiry', group: Group) => ({
    ...form.text(name),
    onChangeText: (_: string, text: string) => change(name, isTypedAtEnd(values[name], text) ? group(text) : text),
    onBlur: () => group(values[name]) !== values[name] && change(name, group(values[name])),
  })
  const digits = { keyboardType: 'number-pad', inputMode: 'numeric' } as const
  return (
    <View>
      <FormInput
        {...inGroups('number', groupCardNumber)}
        {...digits}
        label={t('screen:cards:Number')}
        placeholder="1234 1234 1234 1234"
        autoComplete="cc-number"
      />
      <View style={styles.row}>
        <View style={styles.half}>
          <FormInput
            {...inGroups('expiry', groupExpiry)}
            {...digits}
            label={t('screen:cards:Expiry')}
            placeholder="MM / YY"
            autoComplete="cc-exp"
          />
        </View>
        <View style={styles.half}>
          <FormInput
            {...form.text('securityCode')}
            {...digits}
            label={t('screen:cards:SecurityCode')}
            placeholder="CVC"
            autoComplete="cc-csc"
            maxLength={4}
          />
        </View>
      </View>
      <FormInput
        {...form.text('postalCode')}
        label={t('screen:cards:PostalCode')}
        autoComplete="postal-code"
        autoCapitalize="characters"
        maxLength={12}
        onSubmitEditing={form.submit(() => onSubmit?.())}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: BASE }, half: { flex: 1 } })
