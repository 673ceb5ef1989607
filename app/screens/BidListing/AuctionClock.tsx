import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { ListingCountdown } from '../../components/listing/ListingCountdown.tsx'
import { MaterialIcon } from '../../components/MaterialIcon.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  endsAt?: string
  isOver: boolean
}

/** The time that is left to bid. */
export const AuctionClock = ({ endsAt, isOver }: Props) => {
  if (isOver) return <AppText bold>{t('screen:listing:Closed')}</AppText>
  if (!endsAt) return null
  return (
    <View style={styles.row}>
      <MaterialIcon name="progress-clock" size={20} color={materialTheme.COLORS.PRIMARY} />
      <ListingCountdown endsAt={endsAt} />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 4 } })
