import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText, type AppTextProps } from '../text/AppText.tsx'
import { BASE } from '../theme.ts'

interface Props extends Pick<AppTextProps, 'bold' | 'color'> {
  title?: string
  /** The way out leads back to what the sheet showed before. */
  isBack?: boolean
  onClose: () => void
  /** At the right, as wide as the way out. */
  aside?: React.ReactNode
}

/** The top of a sheet: what it is about, and the way out. */
export const SheetBar = ({ title, isBack = false, onClose, aside, bold, color }: Props) => (
  <View style={styles.bar}>
    <Tap aria-label={t(isBack ? 'screen:form:Back' : 'screen:form:Close')} style={styles.end} onPress={onClose}>
      {isBack ? (
        <Icon family="Feather" name="chevron-left" size={28} />
      ) : (
        <Icon family="AntDesign" name="close" size={22} />
      )}
    </Tap>
    {title && (
      <AppText role="heading" center bold={bold} semiBold={!bold} size={16} color={color} style={styles.title}>
        {title}
      </AppText>
    )}
    <View style={styles.end}>{aside}</View>
  </View>
)

const size = 52
const styles = StyleSheet.create({
  bar: { minHeight: size, flexDirection: 'row', alignItems: 'center' },
  end: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, paddingVertical: BASE / 2 },
})
