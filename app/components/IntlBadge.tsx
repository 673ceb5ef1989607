import { t } from '../i18n/t.ts'
import { type BadgeProps, SellerBadge } from './SellerBadge.tsx'
import { materialTheme } from './theme.ts'

export const IntlBadge = (props: BadgeProps) => (
  <SellerBadge
    aria-label={t('screen:membership:internationalSellerPlanActive')}
    color={materialTheme.COLORS.PRIMARY}
    {...props}
  />
)
