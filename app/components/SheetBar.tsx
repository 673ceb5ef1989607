import { StyleSheet, View } from 'react-native'
import { t } from '../i18n/t.ts'
import { AppText, type AppTextProps } from './AppText.tsx'
import { Icon } from './Icon.tsx'
import { Tap } from './Tap.tsx'
import { BASE } from './theme.ts'

interface Props extends Pick<AppTextProps, 'bold' | 'color'> {
  title?: string
  onClose: () => void
}

/** The top of a sheet: what it is about, and the way out. */
export const SheetBar = ({ title, onClose, bold, color }: Props) => (
  <View style={styles.bar}>
    <Tap aria-label={t('screen:form:Close')} style={styles.close} onPress={onClose}>
      <Icon family="AntDesign" name="close" size={22} />
    </Tap>
    {title && (
      <AppText role="heading" center bold={bold} semiBold={!bold} size={16} color={color} style={styles.title}>
        {title}
      </AppText>
    )}
  </View>
)

const size = 52
const styles = StyleSheet.create({
  bar: { minHeight: size, flexDirection: 'row', alignItems: 'center' },
  close: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, paddingVertical: BASE / 2, paddingRight: size },
})
