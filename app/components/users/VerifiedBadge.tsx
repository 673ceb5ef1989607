import { t } from '../../i18n/t.ts'
import { materialTheme } from '../ui/theme.ts'
import { type BadgeProps, SellerBadge } from './SellerBadge.tsx'

export const VerifiedBadge = (props: BadgeProps) => (
  <SellerBadge aria-label={t('screen:user:Verified')} color={materialTheme.COLORS.VERIFIED} {...props} />
)
