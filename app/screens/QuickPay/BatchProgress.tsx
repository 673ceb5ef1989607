import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  /** The names of the buyers. */
  billed: readonly string[]
  /** In the order in which they come; the form speaks of the first one. */
  toBill: readonly string[]
}

/** Who of a batch is billed, and who is not. */
export const BatchProgress = ({ billed, toBill }: Props) => (
  <View role="list" style={styles.row}>
    {[...billed, ...toBill].map((name, place) => {
      const isBilled = place < billed.length
      return (
        <View
          key={place}
          role="listitem"
          aria-label={t(isBilled ? 'screen:myListings:InvoiceBilled' : 'screen:myListings:InvoiceToBill', { name })}
          style={[styles.buyer, isBilled && styles.billed, place === billed.length && styles.present]}
        >
          {isBilled && <Icon family="Feather" name="check" size={14} color={COLORS.WHITE} />}
          <AppText bold size={12} color={isBilled ? COLORS.WHITE : COLORS.PRIMARY} numberOfLines={1}>
            {name}
          </AppText>
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2 },
  buyer: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 4,
    paddingHorizontal: 0.75 * BASE,
    paddingVertical: BASE / 4,
    borderRadius: BASE,
    borderWidth: 2,
    borderColor: COLORS.SECONDARY_LIGHT,
    backgroundColor: COLORS.SECONDARY_LIGHT,
  },
  billed: { borderColor: COLORS.PRIMARY, backgroundColor: COLORS.PRIMARY },
  present: { borderColor: COLORS.PRIMARY },
})
