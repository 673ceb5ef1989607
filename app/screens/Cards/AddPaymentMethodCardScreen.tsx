/*
 * Takes card details from CardForm, has createCard make a card of them and passes the result to
 * the callbacks in the route's params. What is entered, the wish to save it, the wait and the last
 * failure are all local state. A failure stays on this screen as a banner above the button; a
 * success leaves it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CardForm } from '../../components/buying/CardForm.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Switch } from '../../components/ui/Switch.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { createCard } from '../../device/payments/cards'
import type { EnteredCard } from '../../domain/buying/cardEntry.ts'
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
  // All params are optional: without callbacks the screen still makes the card and leaves, and the
  // switch for saving is offered unless the caller says false.
  const { setPaymentMethod, canSavePaymentMethod = true, onSubmit } = route.params ?? {}
  const [entered, setEntered] = useState<EnteredCard>()
  const [isForLater, setIsForLater] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [problem, setProblem] = useState<string>()

  // The form reports undefined as long as there is no card to use, which disables the button. Any
  // change also clears the last failure, since it was about the earlier entry.
  const change = (card?: EnteredCard) => {
    setEntered(card)
    setProblem(undefined)
  }
  const submit = async () => {
    // The form can submit by itself, past the disabled button, so both conditions are checked here
    // again.
    if (!entered || isBusy) return
    // Wrapped before the wait, so fromHere is called at the time of the press and not when the
    // answer comes. The order counts: the card is set first, then the screen is left, and onSubmit
    // runs last, when the caller already has the card.
    const handOver = fromHere((chosen: Parameters<NonNullable<typeof setPaymentMethod>>[0]) => {
      setPaymentMethod?.(chosen)
      leave()
      onSubmit?.()
    })
    setIsBusy(true)
    setProblem(undefined)
    const answer = await createCard(entered, isForLater)
    setIsBusy(false)
    // A refused card ends here, with the entry kept so that it can be corrected and sent again.
    if (!answer.ok) return setProblem(whyNoCard(storableError(answer)))
    const { id, card: shown } = answer.value
    // The same id goes out under two names. The choice to save is the one from the press, as this
    // function keeps the values of its render, so it matches what createCard was given even if the
    // switch is moved meanwhile.
    handOver({ id, paymentMethodId: id, card: shown, isUsingNewCard: true, saveMyCardPaymentMethod: isForLater })
  }

  return (
    <ScreenFrame
      back
      scroll={{ bar: doneBar }}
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
