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
} from '../../domain/cardEntry.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { FormInput } from '../form/FormInput.tsx'
import { useForm } from '../form/useForm.ts'
import { BASE } from '../theme.ts'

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

/** The fields of a card for browsers, where the vendor has none for us. */
export const CardFields = ({ onChange }: { onChange: (card?: EnteredCard) => void }) => {
  const form = useForm({ schema, initial, live: true })
  const { values, isValid, change } = form
  const tell = useEffectEvent((typed: CardEntry) => onChange(isValid ? { typed } : undefined))
  useEffect(() => tell(values), [values])

  const digits = { keyboardType: 'number-pad', inputMode: 'numeric' } as const
  return (
    <View>
      <FormInput
        {...form.text('number')}
        {...digits}
        label={t('screen:cards:Number')}
        placeholder="1234 1234 1234 1234"
        autoComplete="cc-number"
        onChangeText={(name, text) => change(name, groupCardNumber(text))}
      />
      <View style={styles.row}>
        <View style={styles.half}>
          <FormInput
            {...form.text('expiry')}
            {...digits}
            label={t('screen:cards:Expiry')}
            placeholder="MM / YY"
            autoComplete="cc-exp"
            onChangeText={(name, text) => change(name, groupExpiry(text))}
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
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: BASE }, half: { flex: 1 } })
