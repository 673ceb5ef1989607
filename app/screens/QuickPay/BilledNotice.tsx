import { StyleSheet } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { SuccessBanner } from '../../components/ui/SuccessBanner.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

const { COLORS } = materialTheme

/** Tells a seller who left while buyers were billed that their lines are gone for good reason. */
export const BilledNotice = ({ seeInvoices }: { seeInvoices: () => void }) => {
  const billed = useSelector(({ editQuickListingScreen }) => editQuickListingScreen.billed)
  if (billed.length === 0) return null
  return (
    <SuccessBanner
      slim
      style={styles.notice}
      icon={<Icon family="Feather" name="check" size={22} color={COLORS.SUCCESS_DARK} />}
      text={t('screen:myListings:BilledSoFar', { names: billed.join(', ') })}
      actionsBlock={
        <Tap role="link" reach={12} style={styles.link} onPress={seeInvoices}>
          <AppText underline color={COLORS.INFO}>
            {t('screen:myListings:SeeInvoices')}
          </AppText>
        </Tap>
      }
    />
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', margin: BASE, marginBottom: 0 },
  link: { marginLeft: 'auto' },
})
