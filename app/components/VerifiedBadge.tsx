import { t } from '../i18n/t.ts'
import { type BadgeProps, SellerBadge } from './SellerBadge.tsx'
import { materialTheme } from './theme.ts'

export const VerifiedBadge = (props: BadgeProps) => (
  <SellerBadge aria-label={t('screen:user:Verified')} color={materialTheme.COLORS.VERIFIED} {...props} />
)
