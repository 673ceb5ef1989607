import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { reachOf, Tap } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** What it tells more about. */
  label: string
  disabled?: boolean
  onPress: () => void
}

/** Beside a field's label: opens what one may want to know before filling it in. */
export const InfoButton = ({ label, disabled, onPress }: Props) => (
  <Tap
    disabled={disabled}
    reach={reachOf(22)}
    aria-label={`${label}: ${t('screen:form:MoreInformation')}`}
    onPress={onPress}
  >
    <Icon family="Ionicons" name="information-circle-outline" size={22} color={disabled ? COLORS.MUTED : COLORS.INFO} />
  </Tap>
)
