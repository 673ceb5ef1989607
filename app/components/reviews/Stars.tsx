import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme
const places = [1, 2, 3, 4, 5]

/** How many of five stars somebody gave. */
export const Stars = ({ rating }: { rating: number }) => (
  <View role="img" aria-label={t('screen:reviews:Stars', { rating })} style={styles.row}>
    {places.map(place => (
      <View key={place}>
        {place <= rating && <Icon family="FontAwesome" size={20} name="star" color={COLORS.SECONDARY} />}
        <Icon
          family="FontAwesome"
          size={20}
          name="star-o"
          color={COLORS.PRIMARY}
          style={place <= rating && styles.edge}
        />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 }, edge: { position: 'absolute' } })
