import { use, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { t } from '../../../i18n/t.ts'
import { Above } from '../Above.tsx'
import { Icon } from '../Icon.tsx'
import { Meanwhile, onDemand, type StandIn } from '../page/onDemand.tsx'
import { Overlay } from '../sheets/Overlay.tsx'
import { Tap } from '../Tap.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

/** What zooms and follows the finger is heavy, and most photos are never opened. */
const ZoomGallery = onDemand(async () => (await import('./ZoomGallery.tsx')).ZoomGallery)
const onlyNotice: StandIn = failure => failure && <View style={styles.notice}>{failure}</View>

interface Props {
  /** Addresses of the photos; the viewer is open while there are any. */
  photos?: readonly string[]
  startAt?: number
  close: () => void
  /** Hears which photo is looked at. */
  onTurn?: (place: number) => void
  onGone?: () => void
}

/** Photos over the whole screen, to zoom and to leaf through. */
export const PhotoViewer = ({ photos, startAt = 0, close, onTurn, onGone }: Props) => {
  // The photo goes together with its ground.
  const [shown, setShown] = useState(photos)
  if (photos && photos !== shown) setShown(photos)
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  return (
    <Overlay aria-label={t('screen:listing:Photos')} isOpen={Boolean(photos?.length)} close={close} onGone={onGone}>
      {arrival => (
        <Animated.View style={[styles.viewer, { opacity: arrival }]}>
          <Above style={{ paddingTop: edge }}>
            <Tap aria-label={t('screen:form:Close')} style={styles.cross} onPress={close}>
              <Icon family="AntDesign" name="close" size={23} color={COLORS.WHITE} />
            </Tap>
          </Above>
          <Meanwhile value={onlyNotice}>
            {shown && <ZoomGallery photos={shown} startAt={startAt} close={close} onTurn={onTurn} />}
          </Meanwhile>
        </Animated.View>
      )}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: COLORS.TRUE_BLACK },
  notice: { flex: 1, backgroundColor: COLORS.WHITE },
  cross: {
    width: 44,
    height: 44,
    margin: BASE / 2,
    borderRadius: 22,
    // A pale photo can be zoomed to lie behind it.
    backgroundColor: COLORS.DARK_VEIL,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
