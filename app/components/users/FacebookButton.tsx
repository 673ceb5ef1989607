import { Button, type ButtonProps } from '../ui/Button.tsx'
import { Icon } from '../ui/Icon.tsx'
import { kitColors, materialTheme } from '../ui/theme.ts'

export const FacebookButton = (props: Pick<ButtonProps, 'title' | 'loading' | 'onPress'>) => (
  <Button
    {...props}
    height={44}
    primaryColor={materialTheme.COLORS.FACEBOOK}
    icon={<Icon family="FontAwesome" name="facebook" size={18} color={kitColors.WHITE} />}
  />
)
