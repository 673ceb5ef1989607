import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { leave } from '../../components/leave.ts'
import { CardForm } from '../../components/payment/CardForm.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { Switch } from '../../components/Switch.tsx'
import { BASE } from '../../components/theme.ts'
import { createCard } from '../../device/cards'
import type { EnteredCard } from '../../domain/cardEntry.ts'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { whyNoCard } from '../../i18n/whyNoCard.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { fromHere } from '../../navigation/service.ts'

interface Props {
  route: { params?: RootStackParams['AddPaymentMethodCard'] }
}

/** Makes a card of what is entered, and hands it to whoever asked for one. */
export const AddPaymentMethodCardScreen = ({ route }: Props) => {
  const { setPaymentMethod, canSavePaymentMethod = true, onSubmit } = route.params ?? {}
  const [entered, setEntered] = useState<EnteredCard>()
  const [isForLater, setIsForLater] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [problem, setProblem] = useState<string>()

  const change = (card?: EnteredCard) => {
    setEntered(card)
    setProblem(undefined)
  }
  const submit = async () => {
    if (!entered || isBusy) return
    const handOver = fromHere((chosen: Parameters<NonNullable<typeof setPaymentMethod>>[0]) => {
      setPaymentMethod?.(chosen)
      leave()
      onSubmit?.()
    })
    setIsBusy(true)
    setProblem(undefined)
    const answer = await createCard(entered, isForLater)
    setIsBusy(false)
    if (!answer.ok) return setProblem(whyNoCard(storableError(answer)))
    const { id, card: shown } = answer.value
    handOver({ id, paymentMethodId: id, card: shown, isUsingNewCard: true, saveMyCardPaymentMethod: isForLater })
  }

  return (
    <ScreenFrame
      back
      contentStyle={styles.page}
      footer={
        <>
          {problem && <ErrorBanner text={problem} />}
          <Button
            title={t('screen:form:Validate')}
            loading={isBusy}
            disabled={!entered}
            onPress={() => void submit()}
          />
        </>
      }
    >
      <HighlightedTitle>{t('screen:listing:AddPaymentMethod')}</HighlightedTitle>
      <CardForm onChange={change} onSubmit={() => void submit()} />
      {canSavePaymentMethod && (
        <View style={styles.save}>
          <AppText size={15} style={styles.saveText}>
            {t('screen:checkout:SaveMyBankCard')}
          </AppText>
          <Switch aria-label={t('screen:checkout:SaveMyBankCard')} value={isForLater} onValueChange={setIsForLater} />
        </View>
      )}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE },
  save: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE },
  saveText: { flexShrink: 1 },
})
