import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { SwipeToDeleteRow } from '../../components/selling/SwipeToDeleteRow.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { formatMoney } from '../../domain/money.ts'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { dropInvoiceLines, selectIsLineSent } from '../../store/selling/invoiceLines.ts'

interface Props {
  line: InvoiceLine
  edit: (line: InvoiceLine) => void
}

export const LineRow = memo(({ line, edit }: Props) => {
  const dispatch = useDispatch()
  const { id, label, amount, quantity, groupId } = line
  const isSent = useSelector(selectIsLineSent(id))
  return (
    <SwipeToDeleteRow
      key={id}
      name={label}
      label={t('screen:listing:DeletePlantAreYouSure')}
      handleDeleteItem={() => dispatch(dropInvoiceLines([line]))}
      disabled={isSent}
    >
      <Tap style={styles.row} disabled={isSent} onPress={() => edit(line)}>
        <UserAvatar aria-hidden size="medium" firstName={groupId} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <AppText bold numberOfLines={2} style={styles.label}>{`${label} 🌱`}</AppText>
            {isSent ? (
              <AppText muted>{t('screen:myListings:InvoiceLineSent')}</AppText>
            ) : (
              <AppText underline color={materialTheme.COLORS.INFO}>
                {t('screen:form:Edit')}
              </AppText>
            )}
          </View>
          <AppText>{`${formatMoney({ amount })} x${quantity}`}</AppText>
          <AppText muted numberOfLines={1}>
            {t('screen:myListings:QuickPayInvoiceTo')} <AppText bold>{groupId}</AppText>
          </AppText>
        </View>
      </Tap>
    </SwipeToDeleteRow>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
  },
  texts: { flex: 1 },
  head: { flexDirection: 'row', gap: BASE / 2 },
  label: { flex: 1 },
})
