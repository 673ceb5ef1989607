import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { useSave } from '../../components/ui/form/useSave.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { ScreenSheet } from '../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { isRefusal } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { whyNoCard } from '../../i18n/whyNoCard.ts'
import { navigate } from '../../navigation/service.ts'
import { attachPaymentMethod, cardsForm } from '../../store/users/currentUser.ts'

const { COLORS } = materialTheme
const title = t('screen:listing:SavePaymentMethodTitle')

interface Props {
  isOpen: boolean
  close: () => void
}

/** A host saves the card that pays for their time on air. What waits for it closes the sheet. */
export const SavePaymentMethodSheet = ({ isOpen, close }: Props) => {
  const { send, isLoading, error } = useSave(cardsForm, undefined)
  const room = useBottomRoom()
  const [cardId, setCardId] = useState<string>()
  const attach = (id: string) => {
    setCardId(id)
    send(attachPaymentMethod(id))
  }
  const enter = () =>
    navigate('AddPaymentMethodCard', { canSavePaymentMethod: false, setPaymentMethod: ({ id }) => id && attach(id) })

  return (
    <ScreenSheet isFitted aria-label={title} ground={COLORS.TRUE_BLACK} isOpen={isOpen} close={close}>
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <AppText role="heading" bold size={20} color={COLORS.WHITE}>
          {title}
        </AppText>
        <AppText color={COLORS.WHITE}>{t('screen:listing:SavePaymentMethodDescription')}</AppText>
        <View style={styles.box}>
          <AppText semiBold color={COLORS.PRIMARY}>
            {t('screen:listing:SavePaymentMethodDisclaimer')}
          </AppText>
        </View>
        {error &&
          (cardId && !isRefusal(error.status) ? (
            // Nobody has refused the card: it need not be typed again.
            <View style={styles.unclear}>
              <FailureBar text={whyNoCard(error)} tryAgain={() => attach(cardId)} />
            </View>
          ) : (
            <ErrorBanner
              icon={<Icon family="Feather" name="credit-card" size={45} color={COLORS.ERROR} />}
              text={whyNoCard(error)}
              style={styles.error}
            />
          ))}
        <Button
          title={t('screen:listing:SavePaymentMethodCTA')}
          icon={<Icon family="Feather" name="credit-card" size={20} color={COLORS.PRIMARY} />}
          primaryColor={COLORS.SECONDARY}
          primaryTextColor={COLORS.PRIMARY}
          loading={isLoading}
          onPress={enter}
        />
        <Button clear title={t('screen:form:Close')} color={COLORS.WHITE} disabled={isLoading} onPress={close} />
      </ScrollView>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: BASE, paddingHorizontal: BASE, paddingTop: BASE / 2 },
  box: { padding: BASE, borderRadius: 15, backgroundColor: COLORS.SECONDARY },
  unclear: { borderRadius: 15, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  error: { marginVertical: 0, backgroundColor: COLORS.WHITE },
})
