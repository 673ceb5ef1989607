/*
 * Tells bidders in colour whether they lead or have been outbid. Without a standing the live
 * region stays mounted and empty, so that screen readers notice the text when it appears.
 */
import { View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { materialTheme } from '../../components/theme.ts'
import type { Standing } from '../../domain/bids.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** Read out whenever it changes: others bid, too. */
export const StandingLine = ({ standing }: { standing?: Standing }) => (
  <View role="status" aria-live="polite">
    {standing && (
      <AppText bold color={standing === 'leads' ? COLORS.SUCCESS_DARK : COLORS.URGENT}>
        {t(standing === 'leads' ? 'screen:listing:CurrentBidder' : 'screen:listing:Outbid')}
      </AppText>
    )}
  </View>
)
