/*
 * Renders a static page of text with one button in its footer, and holds no state of its own.
 * Pressing the button calls onContinue, and whoever renders the page decides what follows: the
 * payment step's container swaps it for the bank form. Since that is a swap within one screen and
 * not a navigation, the page leaves no entry of its own in the history.
 */
import { StyleSheet, View } from 'react-native'
import { BankDisclaimer } from '../../components/selling/BankDisclaimer.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { FormTitle } from '../../components/ui/text/FormTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/**
 * Taken out once at module level, as the theme is a constant and not read from a hook.
 */
const { COLORS } = materialTheme

/** Tells a first-time seller why their bank is asked for. */
export const PayoutExplanation = ({ onContinue }: { onContinue: () => void }) => (
  <ScreenFrame
    back
    contentStyle={styles.page}
    footer={
      <Button
        title={t('screen:listing:PaymentStepViewExplanationCTA')}
        icon={<Icon family="Feather" name="arrow-right" size={20} color={COLORS.WHITE} />}
        iconRight
        onPress={onContinue}
      />
    }
  >
    <FormTitle
      start={t('screen:listing:PaymentStepViewExplanationTitlePart1')}
      strong={t('screen:listing:PaymentStepViewExplanationTitlePart2')}
    />
    <AppText p>{t('screen:listing:PaymentStepViewExplanationTitleDescription1')}</AppText>
    <AppText p>{t('screen:listing:PaymentStepViewExplanationTitleDescription2')}</AppText>
    <BankDisclaimer />
    <AppText muted>{t('screen:listing:PaymentStepViewExplanationHelper')}</AppText>
    <View style={styles.badge}>
      <PaymentProviderBadge width={150} height={100} />
    </View>
  </ScreenFrame>
)

/**
 * The gap spaces the direct children of the page, so paragraphs added there need no margins.
 */
const styles = StyleSheet.create({ page: { gap: BASE }, badge: { alignItems: 'center' } })
