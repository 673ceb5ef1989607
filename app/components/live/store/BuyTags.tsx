import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Button, type ButtonProps } from '../../ui/Button.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { useBuying } from './useBuying.ts'

const { KLARNA, PRIMARY, SECONDARY, TRUE_BLACK } = materialTheme.COLORS

interface Props {
  listingId: string
  title?: string
  /** They stand beside each other. */
  isWide?: boolean
}

/** The two ways to buy a plant from a list. */
export const BuyTags = ({ listingId, title = '', isWide = false }: Props) => {
  const { state, buy, buyInFour } = useBuying(listingId)
  const disabled = state === 'closed'
  return (
    <View style={isWide ? styles.row : styles.column}>
      <Tag
        title={t('screen:listing:buyNow')}
        plant={title}
        primaryColor={SECONDARY}
        primaryTextColor={PRIMARY}
        disabled={disabled || state === 'payingInFour'}
        loading={state === 'paying'}
        onPress={buy}
      />
      <Tag
        title={t('screen:live:Klarna')}
        plant={title}
        primaryColor={KLARNA}
        primaryTextColor={TRUE_BLACK}
        disabled={disabled || state === 'paying'}
        loading={state === 'payingInFour'}
        onPress={buyInFour}
      />
    </View>
  )
}

const Tag = ({ plant, title, disabled, ...rest }: ButtonProps & { title: string; plant: string }) => (
  <Button
    noPadding
    disableWithPrimayStyle
    height={36}
    fontSize={12}
    title={title}
    aria-label={`${title}: ${plant}`}
    disabled={disabled}
    containerStyle={[styles.tag, disabled && styles.off]}
    {...rest}
  />
)

const styles = StyleSheet.create({
  // Each can be hit half way to the other.
  column: { width: 92, gap: 8 },
  row: { flexDirection: 'row', gap: 6 },
  tag: { flexShrink: 1, flexGrow: 1, width: 'auto' },
  off: { opacity: 0.5 },
})
