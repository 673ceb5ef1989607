import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { CheckBox } from '../../components/ui/form/CheckBox.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { chooseInvoiceFee } from '../../store/selling/invoiceLines.ts'

/** Who pays the fee of the invoices that are being prepared. A tap on either choice changes it. */
export const BatchFee = () => {
  const dispatch = useDispatch()
  const hasFullFees = useSelector(({ invoiceLines }) => invoiceLines.hasFullFeesForSeller)
  const choice = (title: string, checked: boolean) => (
    <CheckBox
      title={title}
      iconRight={false}
      checkedIcon="dot-circle-o"
      uncheckedIcon="circle-o"
      checked={checked}
      onPress={() => dispatch(chooseInvoiceFee(!hasFullFees))}
    />
  )
  const title = t('screen:myListings:QuickPayFeeLabel')
  return (
    <View role="radiogroup" aria-label={title} style={styles.choices}>
      <AppText bold>{title}</AppText>
      {choice(t('screen:myListings:QuickPayFullFeeChoice'), hasFullFees)}
      {choice(t('screen:myListings:QuickPaySplitFeeChoice'), !hasFullFees)}
    </View>
  )
}

const styles = StyleSheet.create({ choices: { marginTop: BASE } })
