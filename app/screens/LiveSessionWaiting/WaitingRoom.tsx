import { useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { UserPaymentSettingsProvider } from '../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { UnitCountdown } from '../../components/live/UnitCountdown.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { BelowSheets, SheetStage } from '../../components/ui/sheets/SheetStage.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useBackWithin } from '../../device/input/backButton'
import { formatLongDate } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveScheduledDate } from '../../store/live/showSelectors.ts'
import { BuyerSheets } from './BuyerSheets.tsx'
import { OtherLives } from './OtherLives.tsx'
import { ShowBlock } from './ShowBlock.tsx'
import { ShowPage } from './ShowPage.tsx'
import { ShowSummary } from './ShowSummary.tsx'
import { useShow } from './useShow.ts'
import { firstStop, WaitingActionsSheet } from './WaitingActionsSheet.tsx'
import { WaitingButton } from './WaitingButton.tsx'

const { LIGHT_VEIL, PRIMARY, WHITE } = materialTheme.COLORS

/** Where somebody waits for a show, and settles what they need to buy there. */
export const WaitingRoom = ({ liveId }: { liveId: string }) => {
  // On a small phone, too, what one came for stands above the sheet.
  const { height: screen } = useWindowDimensions()
  const page = useShow(liveId)
  const { show, hasStarted } = page
  const startsAt = useSelector(selectLiveScheduledDate(liveId))
  const [isSheetOpen, setIsSheetOpen] = useState(true)
  const up = useState(false)
  // Back lowers what was pulled up, before it leaves the page.
  useBackWithin(up[0], () => up[1](false))
  const { paddingBottom: bottom } = useBottomRoom(30)
  const openSheet = (isUp: boolean) => {
    up[1](isUp)
    setIsSheetOpen(true)
  }
  return (
    <UserPaymentSettingsProvider liveId={liveId}>
      <SheetStage>
        <BelowSheets>
          <ShowPage covered={show ? (isSheetOpen ? firstStop : opener + 2 * BASE) : 0}>
            <ShowBlock {...page}>
              {show => (
                <>
                  <ShowSummary show={show} coverHeight={Math.min(210, Math.max(120, screen - 550))} />
                  {!hasStarted && <UnitCountdown end={startsAt} />}
                  <AppText center size={12} color={PRIMARY} style={styles.date}>
                    {formatLongDate(startsAt)}
                  </AppText>
                </>
              )}
            </ShowBlock>
            {show && (
              <>
                <WaitingButton show={show} hasStarted={hasStarted} />
                <Tap style={styles.link} onPress={() => openSheet(true)}>
                  <AppText bold underline center size={16} color={WHITE}>
                    {t('screen:live:LiveAndShippingInformation')}
                  </AppText>
                </Tap>
              </>
            )}
            <OtherLives liveId={liveId} most={2} isFailureTold={page.hasFailed} />
          </ShowPage>
          {show && !isSheetOpen && (
            <Tap
              aria-label={t('screen:live:LiveAndShippingInformation')}
              style={[styles.opener, { bottom }]}
              onPress={() => openSheet(false)}
            >
              <Icon family="Feather" name="chevron-up" size={30} color={PRIMARY} />
            </Tap>
          )}
        </BelowSheets>
        <WaitingActionsSheet
          show={show}
          isOpen={isSheetOpen && Boolean(show)}
          up={up}
          close={() => setIsSheetOpen(false)}
        />
        <BuyerSheets liveId={liveId} />
      </SheetStage>
    </UserPaymentSettingsProvider>
  )
}

const opener = 60
const styles = StyleSheet.create({
  // Room for the button that lies over the edge of the block.
  date: { marginBottom: BASE },
  link: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: BASE },
  opener: {
    position: 'absolute',
    right: 20,
    width: opener,
    height: opener,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: opener / 2,
    backgroundColor: LIGHT_VEIL,
  },
})
