import type { NavigationProp } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { useDispatch } from 'react-redux'
import { useVerificationLink } from '../../components/selling/useVerificationLink.ts'
import { VerificationNotice } from '../../components/selling/VerificationNotice.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AnxiousSeller } from '../../components/ui/pictures/AnxiousSeller.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { now } from '../../device/clock'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { setHasConsultedStripeWarning } from '../../store/selling/payoutAccount.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'

/** Nobody gives their details in less. */
const leastVisitMs = 10_000

interface Props {
  route: { params?: RootStackParams['StripeAccountNotVerified'] }
  navigation: NavigationProp<RootStackParams>
}

/** Tells sellers that nobody can order from them until their payout account is verified, and where that is done. */
export const StripeAccountNotVerifiedScreenContainer = ({ route, navigation }: Props) => {
  const dispatch = useDispatch()
  const pictureWidth = useWindowDimensions().width - 6 * BASE
  const verification = useVerificationLink()
  useEffect(() => void dispatch(setHasConsultedStripeWarning()), [dispatch])

  const visit = useRef({ begun: 0, isDone: false })
  const { openPage, webSheet } = useWebSheet({
    removeMobileParam: true,
    handleClose: url => {
      visit.current.isDone = url !== undefined
    },
    onClose: () => {
      const { begun, isDone } = visit.current
      // Whoever was led elsewhere meanwhile stays there.
      if (navigation.isFocused()) goBackNavigation()
      if (isDone || now() - begun >= leastVisitMs) dispatch(getCurrentUser())
    },
  })

  return (
    <>
      <ScreenFrame back isModal ground={materialTheme.COLORS.SECONDARY} contentStyle={styles.page}>
        <AppText h4 bold center role="heading" aria-level={1} color={materialTheme.COLORS.PRIMARY}>
          {t(
            route.params?.isLive
              ? 'screen:live:StripeConnectAccountStatusBoxVerificationNeededTitle'
              : 'screen:listing:StripeConnectAccountStatusBoxVerificationNeededTitle',
          )}
        </AppText>
        <AnxiousSeller width={pictureWidth} height={Math.min(215, pictureWidth * 0.67)} style={styles.picture} />
        <VerificationNotice
          {...verification}
          openPage={url => {
            visit.current = { begun: now(), isDone: false }
            openPage(url)
          }}
        />
      </ScreenFrame>
      {webSheet}
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE },
  picture: { alignSelf: 'center' },
})
