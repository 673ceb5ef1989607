/*
 * Shows the hosted page for managing a plan, or whatever stands in for it until there is an
 * address. It decides nothing about the session itself: address, failure and retry come in as
 * props, and navigation inside the page is reported through onNavigate.
 */
import { useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Header } from '../../components/ui/page/Header.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { WebContent } from '../../components/ui/web/WebContent.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import type { WebPageHandle, WebPageProps } from '../../device/web/WebPage'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props extends Pick<WebPageProps, 'onNavigate'> {
  /** Whether the record is there that tells of the person's plan. */
  isKnown: boolean
  /**
   * Null as long as there is no session to show.
   */
  url: string | null
  hasFailed: boolean
  tryAgain: () => void
}

export const MembershipMySubscriptionScreen = ({ isKnown, url, hasFailed, onNavigate, tryAgain }: Props) => {
  const page = useRef<WebPageHandle>(null)
  // Made once and used in two places, directly and by NoRecordYet, so waiting looks the same for
  // both.
  const loading = (
    <ActivityIndicator
      size="large"
      color={COLORS.PRIMARY}
      aria-label={t('screen:listing:Loading')}
      style={styles.fill}
    />
  )
  // The order of the cases matters. An address comes first, so a page that is open stays even if a
  // later request fails. A failure comes before the spinner, which would otherwise turn on with no
  // way to try again.
  return (
    <View style={styles.screen}>
      <View style={styles.band}>
        <Header back isModal title={t('screen:user:MembershipManage')} />
      </View>
      {url ? (
        <WebContent ref={page} url={url} onNavigate={onNavigate} />
      ) : hasFailed ? (
        <View role="alert" aria-live="polite" style={styles.fill}>
          <LoadFailed tryAgain={tryAgain} />
        </View>
      ) : isKnown ? (
        loading
      ) : (
        <NoRecordYet loading={loading} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  band: { backgroundColor: COLORS.SECONDARY },
  fill: { flex: 1 },
})
