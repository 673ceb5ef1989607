import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { formatMoney } from '../../domain/money.ts'
import { getLineTitle, type PendingInvoice } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** Whom the form bills, and for what; a tap shows the prices. */
export const InvoiceSummary = ({ invoice: { groupId, lines } }: { invoice: PendingInvoice }) => {
  const sheet = useRef<BottomSheetHandle>(null)
  const count = lines.reduce((sum, { quantity }) => sum + quantity, 0)
  return (
    <>
      <Tap style={styles.summary} onPress={() => sheet.current?.open()}>
        <UserAvatar aria-hidden size="medium" firstName={groupId} />
        <View style={styles.text}>
          <AppText>
            <AppText bold>{groupId}</AppText> {t('screen:myListings:QuickPayResumeListing', { count })}
          </AppText>
          <AppText muted size={12} numberOfLines={2}>
            {lines.map(getLineTitle).join(', ')}
          </AppText>
        </View>
        <AppText underline color={COLORS.INFO}>
          {t('screen:form:Preview')}
        </AppText>
      </Tap>
      <BottomSheet
        ref={sheet}
        aria-label={groupId}
        top={200}
        isFitted
        bar={<SheetBar title={groupId} onClose={() => sheet.current?.close()} />}
      >
        <ScrollView contentContainerStyle={styles.lines}>
          {lines.map(({ id, amount, quantity, label }) => (
            <View key={id} style={styles.line}>
              <View aria-hidden style={styles.plant}>
                <AppText size={20}>🌱</AppText>
              </View>
              <View style={styles.text}>
                <AppText>{getLineTitle({ label })}</AppText>
                <AppText bold>{`${formatMoney({ amount })} x${quantity}`}</AppText>
              </View>
            </View>
          ))}
        </ScrollView>
      </BottomSheet>
    </>
  )
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 0.75 * BASE },
  text: { flex: 1, gap: 2 },
  lines: { padding: BASE, paddingTop: 0, paddingBottom: 2 * BASE, gap: BASE },
  line: { flexDirection: 'row', alignItems: 'center', gap: 0.75 * BASE },
  plant: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: BASE / 2,
    borderColor: COLORS.DEFAULT,
  },
})
