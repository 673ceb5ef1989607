import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { beginQuickListings, resetQuickListings } from '../../store/selling/billing.ts'
import { selectIsLineSent } from '../../store/selling/invoiceLines.ts'
import {
  selectCurrentUserHasAStripeAccount,
  selectIsLoadingMyUserFetch,
} from '../../store/users/currentUserSelectors.ts'
import { BilledNotice } from './BilledNotice.tsx'
import { LineList } from './LineList.tsx'
import { LineSheet, type LineSheetHandle } from './LineSheet.tsx'
import { useInvoiceLines } from './useInvoiceLines.ts'
import { usePayoutSetup } from './usePayoutSetup.ts'

/** Where a seller bills whoever bought outside the app: line by line, then buyer by buyer. */
export const QuickPayScreen = () => {
  const dispatch = useDispatch()
  const sheet = useRef<LineSheetHandle>(null)
  const { getState } = useStore()
  const { lines } = useInvoiceLines()
  const hasAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const isReadingSeller = useSelector(selectIsLoadingMyUserFetch)
  const payout = usePayoutSetup()
  const edit = useCallback((line: InvoiceLine) => sheet.current?.open(line), [])

  const isFocused = useIsFocused()
  const isRead = lines !== undefined
  const begin = useEffectEvent(() => {
    const { invoiceLines, editQuickListingScreen } = getState()
    const { typed } = invoiceLines
    if (selectIsLineSent(typed?.line?.id)(getState())) return
    // Whoever left while a buyer was billed reads first who that was.
    const isNew = lines?.length === 0 && editQuickListingScreen.billed.length === 0
    if (typed || isNew) sheet.current?.open(typed?.line)
  })
  useEffect(() => {
    if (isFocused && isRead) begin()
  }, [isFocused, isRead])

  const buyers = [...new Set(lines?.map(({ groupId }) => groupId))]
  const ship = () => {
    if (!hasAccount) return payout.offer()
    dispatch(beginQuickListings())
    navigate('QuickPayShippingStep')
  }

  const seeInvoices = () => {
    if (lines?.length === 0) dispatch(resetQuickListings())
    navigate('MyQuickListings')
  }

  const footer = (
    <View style={styles.footer}>
      <Tap role="link" reach={12} style={styles.link} onPress={seeInvoices}>
        <AppText underline color={materialTheme.COLORS.INFO}>
          {t('screen:myListings:QuickPayMyInvoices')}
        </AppText>
      </Tap>
      <View style={styles.buttons}>
        <Button
          secondary
          title={t('screen:myListings:QuickPayAddNewPlant')}
          disabled={!lines}
          loading={!lines && isReadingSeller}
          containerStyle={styles.half}
          onPress={() => sheet.current?.open()}
        />
        <Button
          title={t('screen:myListings:QuickPayShippingCta')}
          disabled={!lines?.length}
          // Right after the account was made.
          loading={Boolean(lines) && !hasAccount && isReadingSeller}
          containerStyle={styles.half}
          onPress={ship}
        />
      </View>
    </View>
  )
  return (
    <>
      <ScreenFrame back fixed title={t('screen:myListings:QuickPayTitle')} footer={footer} hasFooterLine>
        <BilledNotice seeInvoices={seeInvoices} />
        <LineList lines={lines} edit={edit} />
      </ScreenFrame>
      <LineSheet ref={sheet} buyers={buyers} />
      {payout.webSheet}
    </>
  )
}

const styles = StyleSheet.create({
  footer: { gap: BASE / 2 },
  link: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', gap: BASE / 2 },
  half: { flex: 1 },
})
