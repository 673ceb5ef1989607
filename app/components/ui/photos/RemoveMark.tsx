import { StyleSheet, View } from 'react-native'
import { Icon } from '../Icon.tsx'
import { materialTheme } from '../theme.ts'

const { TRUE_BLACK, WHITE } = materialTheme.COLORS

/** At the corner of a photo that can be taken away. */
export const RemoveMark = () => (
  <View style={styles.mark}>
    <Icon family="AntDesign" name="close" size={10} color={WHITE} />
  </View>
)

const size = 17
const styles = StyleSheet.create({
  mark: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: TRUE_BLACK,
  },
})
