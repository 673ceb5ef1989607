import { StyleSheet, View } from 'react-native'
import type { WebPageHandle, WebPlace } from '../../../device/web/WebPage'
import { webAddress } from '../../../domain/webAddress.ts'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import type { IconSource } from '../iconFamilies.ts'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { materialTheme } from '../theme.ts'
import { LoadBand, type LoadStep } from './LoadBand.tsx'

interface Props {
  place?: WebPlace
  step?: LoadStep
  page: React.RefObject<WebPageHandle | null>
  onClose: () => void
}

/** The bar of a browser: the way out, the ways through the pages, and whose page it is. */
export const WebBar = ({ place, step, page, onClose }: Props) => {
  const { protocol, hostname } = webAddress(place?.url ?? '') ?? {}
  const isSecure = protocol === 'https:'
  return (
    <View style={styles.bar}>
      <LoadBand step={step} />
      <BarButton icon={cross} label={t('screen:form:Close')} onPress={onClose} />
      <BarButton
        icon={left}
        label={t('screen:form:Back')}
        disabled={!place?.canGoBack}
        onPress={() => page.current?.goBack()}
      />
      <View style={styles.site}>
        {isSecure && (
          <Icon family="FontAwesome" name="lock" size={16} color={COLORS.PRIMARY} aria-label={t('screen:web:Secure')} />
        )}
        {/* Of a long name the end says whose it is. */}
        <AppText
          p
          selectable={false}
          numberOfLines={1}
          ellipsizeMode="head"
          color={isSecure ? COLORS.PRIMARY : COLORS.MUTED}
          style={styles.host}
        >
          {hostname}
        </AppText>
      </View>
      <BarButton
        icon={right}
        label={t('screen:web:Forward')}
        disabled={!place?.canGoForward}
        onPress={() => page.current?.goForward()}
      />
    </View>
  )
}

interface ButtonProps {
  icon: IconSource
  label: string
  disabled?: boolean
  onPress: () => void
}
const BarButton = ({ icon, label, disabled = false, onPress }: ButtonProps) => (
  <Tap aria-label={label} disabled={disabled} style={[styles.button, disabled && styles.off]} onPress={onPress}>
    <Icon {...icon} size={22} />
  </Tap>
)

const cross = { family: 'AntDesign', name: 'close' } as const
const left = { family: 'Feather', name: 'arrow-left' } as const
const right = { family: 'Feather', name: 'arrow-right' } as const

const { COLORS } = materialTheme

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.DEFAULT,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.2 },
  site: { flex: 1, paddingRight: 44, gap: 6, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  host: { flexShrink: 1, fontWeight: '500' },
})
