import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { FieldFrame, type FieldProps } from '../ui/form/FieldFrame.tsx'
import { memoField } from '../ui/form/memoField.ts'
import { Icon } from '../ui/Icon.tsx'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

const words = [
  'screen:reviews:ReviewTerrible',
  'screen:reviews:ReviewBad',
  'screen:reviews:ReviewOkay',
  'screen:reviews:ReviewGood',
  'screen:reviews:ReviewGreat',
] as const

interface Props extends FieldProps {
  /** From 1 to 5. */
  value: number
  onChangeValue: (name: string, stars: number) => void
}

/** How many of five stars somebody gives, and what that means. */
export const StarInput = memoField(({ name, label, error, disabled, value, onChangeValue }: Props) => (
  <FieldFrame label={label} error={error} hideDivider>
    <AppText center size={16} color={COLORS.PRIMARY} aria-hidden>
      {t(words[value - 1] ?? words[0])}
    </AppText>
    <View role="radiogroup" aria-label={label} style={styles.stars}>
      {words.map((word, place) => (
        <Tap
          key={word}
          role="radio"
          aria-label={t(word)}
          aria-checked={place + 1 === value}
          disabled={disabled}
          reach={reachOf(size)}
          onPress={() => onChangeValue(name, place + 1)}
        >
          <Icon
            family="FontAwesome"
            name={place < value ? 'star' : 'star-o'}
            size={size}
            color={place < value ? COLORS.PINK : COLORS.MUTED}
          />
        </Tap>
      ))}
    </View>
  </FieldFrame>
))

const size = 30
const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: BASE, paddingVertical: BASE / 2 },
})
