import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { namedDrawing } from '../ui/namedDrawing.ts'
import { materialTheme } from '../ui/theme.ts'

const places = [1, 2, 3, 4, 5]

/** How many of five stars somebody gave. */
export const Stars = ({ rating }: { rating: number }) => (
  <View {...namedDrawing(t('screen:reviews:Stars', { rating }))} style={styles.row}>
    {places.map(place => (
      <Icon
        key={place}
        family="FontAwesome"
        size={20}
        name={place <= rating ? 'star' : 'star-o'}
        color={materialTheme.COLORS.PRIMARY}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } })
