import { t } from '../../i18n/t.ts'
import { materialTheme } from '../ui/theme.ts'
import { StatusBadge } from './StatusBadge.tsx'

const { COLORS } = materialTheme
const over = { color: COLORS.WHITE, style: { backgroundColor: COLORS.PRIMARY } }

export const SoldOutBadge = () => <StatusBadge icon="sold" text={t('screen:listing:SoldOut')} {...over} />
export const ClosedBadge = () => <StatusBadge icon="clock" text={t('screen:listing:Closed')} {...over} />
export const FreeShippingBadge = () => <StatusBadge icon="truck" text={t('screen:home:FreeShipping')} />
export const ShippingRegionBadge = ({ isRegional = true }) => (
  <StatusBadge icon="globe" text={t(isRegional ? 'screen:home:RegionalShipping' : 'screen:home:GlobalShipping')} />
)
