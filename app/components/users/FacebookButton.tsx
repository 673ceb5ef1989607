import { Button, type ButtonProps } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

export const FacebookButton = (props: Pick<ButtonProps, 'title' | 'loading' | 'onPress'>) => (
  <Button
    {...props}
    height={44}
    primaryColor={COLORS.FACEBOOK}
    icon={<Icon family="FontAwesome" name="facebook" size={18} color={COLORS.WHITE} />}
  />
)
