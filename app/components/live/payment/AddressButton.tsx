import { StyleSheet } from 'react-native'
import { lineOf } from '../../../domain/address.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'
import { savedAddressOf } from '../../buying/startAddress.ts'
import { Icon } from '../../ui/Icon.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

const shortened = (line: string) => (line.length > 30 ? `${line.slice(0, 25)}...` : line)

/** Where the plants go, and the way to another address. */
export const AddressButton = ({ onPress }: { onPress: () => void }) => {
  const line = lineOf(savedAddressOf(useSelector(selectMyUser)) ?? {})
  const edit = t('screen:form:Edit')
  return (
    <Tap
      aria-label={`${t('screen:checkout:DeliveryAddress')}: ${line}, ${edit}`}
      style={styles.button}
      onPress={onPress}
    >
      <Icon family="Feather" name="truck" size={18} color={COLORS.PRIMARY} />
      <AppText numberOfLines={1} style={styles.line}>
        {shortened(line)}
      </AppText>
      <AppText semiBold color={COLORS.PRIMARY}>
        {edit}
      </AppText>
      <Icon family="Feather" name="chevron-right" size={18} color={COLORS.PRIMARY} />
    </Tap>
  )
}

const styles = StyleSheet.create({
  button: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    paddingHorizontal: BASE * 0.75,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: COLORS.MUTED,
    backgroundColor: COLORS.WHITE,
    boxShadow: `0 1px 3px ${COLORS.SHADOW}`,
  },
  line: { flex: 1 },
})
