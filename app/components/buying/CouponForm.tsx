import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { yup } from '../../domain/schema.ts'
import { label, t } from '../../i18n/t.ts'
import { resetDiscountCode, verifyDiscountCode } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { Button } from '../ui/Button.tsx'
import { FormInput } from '../ui/form/FormInput.tsx'
import { useForm } from '../ui/form/useForm.ts'
import { useOutcome } from '../ui/form/useOutcome.ts'
import { useBottomRoom } from '../ui/hooks/useBottomRoom.ts'
import { BASE } from '../ui/theme.ts'

const schema = yup.object({ discountCode: yup.string().trim().required(t('screen:form:RequiredField')) })
const initial = { discountCode: '' }

interface Props {
  purchaseId: string
  /** Called once a coupon holds, or where there is none. */
  onDone: () => void
}

export const CouponForm = ({ purchaseId, onDone }: Props) => {
  const dispatch = useDispatch()
  const room = useBottomRoom()
  const checkout = useSelector(state => selectPurchase(state, purchaseId))
  const isChecking = checkout.isLoadingVerifyDiscountCode
  const form = useForm({ schema, initial, live: true })
  // What became of a coupon that was checked before is of no interest.
  const [isSent, setIsSent] = useState(false)
  const refusal = useOutcome(isSent ? checkout.errorVerifyDiscountCode : null, form.changes)

  const done = useEffectEvent(onDone)
  const isGood = isSent && checkout.resultVerifyDiscountCode === 'success'
  useEffect(() => {
    if (isGood) done()
  }, [isGood])

  const apply = form.submit(({ discountCode }) => {
    if (isChecking) return
    dispatch(verifyDiscountCode(purchaseId, discountCode))
    setIsSent(true)
  })
  const goWithout = () => {
    if (checkout.discount || isChecking) dispatch(resetDiscountCode(purchaseId))
    onDone()
  }

  const field = form.text('discountCode')
  const name = t('screen:checkout:DiscountCodePlaceHolder')
  return (
    <View style={[styles.form, room]}>
      <FormInput
        {...field}
        autoFocus
        error={refusal ? label(refusal.message) : field.error}
        label=""
        aria-label={name}
        placeholder={name}
        autoCapitalize="characters"
        autoCorrect={false}
        onSubmitEditing={apply}
      />
      <Button title={t('screen:checkout:Apply')} loading={isChecking} disabled={!form.isValid} onPress={apply} />
      <Button clear title={t('screen:checkout:NoDiscountCode')} onPress={goWithout} />
    </View>
  )
}

const styles = StyleSheet.create({ form: { paddingHorizontal: BASE, gap: BASE / 2 } })
