import { Button, type ButtonProps } from './Button.tsx'
import { Icon } from './Icon.tsx'
import { kitColors } from './theme.ts'

/** The provider's own blue, whatever the colours of the app. */
const facebookBlue = '#1877F2'

export const FacebookButton = (props: Pick<ButtonProps, 'title' | 'loading' | 'onPress'>) => (
  <Button
    {...props}
    height={44}
    primaryColor={facebookBlue}
    icon={<Icon family="FontAwesome" name="facebook" size={18} color={kitColors.WHITE} />}
  />
)
