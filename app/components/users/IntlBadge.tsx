import { t } from '../../i18n/t.ts'
import { materialTheme } from '../ui/theme.ts'
import { type BadgeProps, SellerBadge } from './SellerBadge.tsx'

export const IntlBadge = (props: BadgeProps) => (
  <SellerBadge
    aria-label={t('screen:membership:internationalSellerPlanActive')}
    color={materialTheme.COLORS.PRIMARY}
    {...props}
  />
)
