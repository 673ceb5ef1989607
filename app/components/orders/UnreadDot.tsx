import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { namedDrawing } from '../ui/namedDrawing.ts'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** Marks an order or a conversation with news in it. */
export const UnreadDot = () => <View {...namedDrawing(t('screen:form:Unread'))} style={styles.dot} />

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 5, alignSelf: 'center', backgroundColor: COLORS.NEWS },
})
