import { Path } from 'react-native-svg'
import { t } from '../../i18n/t.ts'
import { materialTheme } from '../ui/theme.ts'
import { type BadgeProps, SellerBadge } from './SellerBadge.tsx'

const { COLORS } = materialTheme

const seedling = (
  <Path
    d="M6.2 11.5V8.2C3.4 8.2 1.9 6.4 1.9 3.7C4.7 3.7 6.5 4.9 7 6.6C7.5 4.9 9.3 3.7 12.1 3.7C12.1 6.4 10.6 8.2 7.8 8.2V11.5Z"
    fill={COLORS.PRIMARY}
  />
)

export const StarterBadge = (props: BadgeProps) => (
  <SellerBadge
    aria-label={t('screen:membership:StarterPlanActive')}
    color={COLORS.SECONDARY}
    mark={seedling}
    {...props}
  />
)
