import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Button } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { FailureBar } from '../ui/page/FailureBar.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** The hosted page where the account is verified, once it is known. */
  link: string | null
  hasFailed: boolean
  openPage: (url: string) => void
  tryAgain: () => void
  /** The page was opened before: another button leads on by now. */
  isSeen?: boolean
}

/** Says that the payout account lacks something, and leads to the page that asks for it. */
export const VerificationNotice = ({ link, hasFailed, openPage, tryAgain, isSeen = false }: Props) => (
  <View style={styles.notice}>
    <View style={styles.box}>
      <AppText p center color={COLORS.ACTIVE}>
        {t('screen:listing:StripeConnectAccountStatusBoxVerificationNeededText')}
      </AppText>
    </View>
    {hasFailed ? (
      <View style={styles.failure}>
        <FailureBar tryAgain={tryAgain} />
      </View>
    ) : (
      <Button
        title={t('screen:listing:PaymentStepViewExplanationCTA')}
        icon={<Icon family="Feather" name="arrow-right" size={20} color={isSeen ? COLORS.PRIMARY : COLORS.WHITE} />}
        iconRight
        secondary={isSeen}
        loading={!link}
        onPress={() => link && openPage(link)}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  notice: { gap: BASE },
  // The bar itself lets through what it stands on.
  failure: { overflow: 'hidden', borderRadius: BASE / 2, backgroundColor: COLORS.WHITE },
  box: { padding: BASE, borderRadius: BASE, backgroundColor: COLORS.WHITE },
})
