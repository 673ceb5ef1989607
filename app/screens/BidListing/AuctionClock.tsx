import { StyleSheet, View } from 'react-native'
import { ListingCountdown } from '../../components/listings/ListingCountdown.tsx'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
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
