import { t } from '../../i18n/t.ts'
import { Button, type ButtonProps } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { materialTheme } from '../ui/theme.ts'

const { TIP, BLACK } = materialTheme.COLORS

/** By its colour one knows invoices everywhere; disabled it is their sign, and leads nowhere. */
export const FrondnoteButton = (props: Pick<ButtonProps, 'disabled' | 'onPress'>) => (
  <Button
    disableWithPrimayStyle
    width={180}
    height={44}
    primaryColor={TIP}
    primaryTextColor={BLACK}
    title={t('screen:myListings:AddQuickPayListing')}
    icon={<Icon family="FontAwesome" name="bolt" size={18} color={BLACK} />}
    {...props}
  />
)
