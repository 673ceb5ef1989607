import { StyleSheet, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { handleShareLiveSession } from '../../../components/live/handleShareLiveSession.ts'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../../components/ui/MaterialIcon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentShippingRate } from '../../../store/live/purchaseSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { InvitationButton } from '../video/InvitationButton.tsx'

const { ERROR, WHITE } = materialTheme.COLORS

interface Props {
  isHidden: boolean
  hideUI: () => void
}

/** Beside the chat, what a viewer has at hand; each opens a sheet or switches something. */
export const ViewerActionBar = ({ isHidden, hideUI }: Props) => {
  const hidden = { inert: isHidden, style: [styles.part, isHidden && styles.hidden] }
  return (
    <View style={styles.bar}>
      <View {...hidden}>
        <ShowButtons />
      </View>
      <VideoButton role="switch" aria-checked={isHidden} aria-label={t('screen:live:OnlyThePicture')} onPress={hideUI}>
        <Icon family="Feather" name={isHidden ? 'eye' : 'eye-off'} size={23} color={WHITE} />
      </VideoButton>
      <View {...hidden}>
        <BuyerButtons />
      </View>
    </View>
  )
}

const ShowButtons = () => {
  const { liveId, isParticipatingLiveStream, openVideoActionsModal, ...live } = useLive()
  const { isMuteNotificationSound: isQuiet, handleMuteNotificationSound } = live
  return (
    <>
      {isParticipatingLiveStream && (
        <VideoButton aria-label={t('screen:live:VideoActions')} onPress={openVideoActionsModal}>
          <Icon family="Entypo" name="dots-three-horizontal" size={24} color={WHITE} />
        </VideoButton>
      )}
      <InvitationButton />
      <VideoButton aria-label={t('screen:form:Share')} onPress={() => void handleShareLiveSession(liveId)}>
        <Icon family="Feather" name="share" size={25} color={WHITE} />
      </VideoButton>
      <VideoButton
        role="switch"
        aria-checked={!isQuiet}
        aria-label={t('screen:live:Sounds')}
        onPress={handleMuteNotificationSound}
      >
        <Icon family="Feather" name={isQuiet ? 'bell' : 'bell-off'} size={23} color={isQuiet ? ERROR : WHITE} />
      </VideoButton>
    </>
  )
}

const BuyerButtons = () => {
  const { liveId } = useLive()
  const { hostId, isMissingSettings, ...sheets } = useUserPaymentSettings()
  const hasRate = useSelector(state => !!selectCurrentShippingRate(liveId)(state))
  const isOwnShow = useSelector(selectCurrentUserId) === hostId
  return (
    <>
      {hasRate && (
        <VideoButton aria-label={t('screen:live:ShippingCost')} onPress={sheets.openShippingCostModal}>
          <MaterialIcon name="truck-fast" size={28} color={WHITE} />
        </VideoButton>
      )}
      {!isOwnShow && (
        <>
          <VideoButton
            aria-label={t('screen:live:PaymentSettings')}
            hasDot={isMissingSettings}
            onPress={sheets.openSettingsModal}
          >
            <Icon family="Feather" name="credit-card" size={22} color={WHITE} />
          </VideoButton>
          <VideoButton aria-label={t('screen:live:LiveStore')} onPress={sheets.openStoreModal}>
            <Icon family="Entypo" name="shop" size={24} color={WHITE} />
          </VideoButton>
        </>
      )}
    </>
  )
}

const gap = 6
const styles = StyleSheet.create({
  bar: { gap },
  part: { gap },
  hidden: { opacity: 0, pointerEvents: 'none' },
})
