import { Button, type ButtonProps } from './Button.tsx'
import { Icon } from './Icon.tsx'
import { kitColors, materialTheme } from './theme.ts'

export const FacebookButton = (props: Pick<ButtonProps, 'title' | 'loading' | 'onPress'>) => (
  <Button
    {...props}
    height={44}
    primaryColor={materialTheme.COLORS.FACEBOOK}
    icon={<Icon family="FontAwesome" name="facebook" size={18} color={kitColors.WHITE} />}
  />
)
