import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../../ui/Icon.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  isValid: boolean
  /** Whether it is there. */
  status: string
  /** What is there. */
  detail?: string
  isBusy?: boolean
  onPress: () => void
}

/** One thing that has to be filled in before somebody can buy or sell in a show, and the way to it. */
export const SettingRow = ({ isValid, status, detail, isBusy = false, onPress }: Props) => {
  const color = isValid ? COLORS.SUCCESS_DARK : COLORS.ERROR
  const action = t(isValid ? 'screen:form:Edit' : 'screen:form:Add')
  return (
    <Tap
      aria-label={[status, detail, action].filter(Boolean).join(', ')}
      aria-busy={isBusy}
      style={styles.row}
      onPress={onPress}
    >
      <Icon family="Feather" name={isValid ? 'check-circle' : 'alert-triangle'} size={22} color={color} />
      <View style={styles.words}>
        <AppText semiBold color={color}>
          {status}
        </AppText>
        {detail ? (
          <AppText size={12} numberOfLines={1}>
            {detail}
          </AppText>
        ) : null}
      </View>
      {isBusy ? (
        <ActivityIndicator color={COLORS.PRIMARY} />
      ) : (
        <Icon family="Feather" name={isValid ? 'edit' : 'plus-circle'} size={22} color={COLORS.PRIMARY} />
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE * 0.75,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderRadius: 9,
    backgroundColor: COLORS.GREY_LIGHT,
  },
  words: { flex: 1 },
})
