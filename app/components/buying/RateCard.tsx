import { StyleSheet, View } from 'react-native'
import { Button } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { Picture } from '../ui/Picture.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** The carrier's; a globe stands for whoever takes plants abroad. */
  logo?: string
  name: string
  /** Whose rate it is. */
  tier?: string
  description?: string
  /** What it costs. */
  price?: React.ReactNode
  isHighlighted?: boolean
  action: string
  /** The button alone does not say what it chooses. */
  actionLabel?: string
  isBusy?: boolean
  disabled?: boolean
  onPress: () => void
}

/** One way to have a plant sent. */
export const RateCard = ({ isHighlighted = false, price, ...rate }: Props) => {
  const color = isHighlighted ? COLORS.PRIMARY_INVERT : COLORS.BLACK
  return (
    <View style={[styles.card, isHighlighted && styles.highlighted]}>
      <View style={styles.row}>
        <View style={styles.logo}>
          {rate.logo ? (
            <Picture source={rate.logo} contentFit="contain" style={StyleSheet.absoluteFill} />
          ) : (
            <Icon family="Feather" name="globe" size={30} color={isHighlighted ? color : COLORS.PRIMARY} />
          )}
        </View>
        <View style={styles.words}>
          <AppText p bold color={color}>
            {rate.name}
          </AppText>
          {rate.tier && (
            <AppText bold size={12} color={isHighlighted ? COLORS.SECONDARY : color}>
              {rate.tier}
            </AppText>
          )}
          {rate.description ? (
            <AppText size={12} color={color}>
              {rate.description}
            </AppText>
          ) : null}
        </View>
      </View>
      <View style={styles.row}>
        {price && <View style={styles.price}>{price}</View>}
        <Button
          title={rate.action}
          aria-label={rate.actionLabel}
          secondary={isHighlighted}
          width={price ? 100 : undefined}
          height={44}
          loading={rate.isBusy}
          disabled={rate.disabled}
          onPress={rate.onPress}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: BASE,
    gap: BASE * 0.75,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  highlighted: { borderWidth: 2, borderColor: COLORS.PRIMARY, backgroundColor: COLORS.TRUE_BLACK },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE },
  logo: { width: 50, height: 60, alignItems: 'center', justifyContent: 'center' },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 130 },
  price: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
})
