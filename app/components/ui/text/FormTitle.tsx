import { materialTheme } from '../theme.ts'
import { AppText } from './AppText.tsx'

interface Props {
  start: string
  /** What it is about. */
  strong: string
}

export const FormTitle = ({ start, strong }: Props) => (
  <AppText h4 role="heading" aria-level={1}>
    {start}{' '}
    <AppText h4 bold color={materialTheme.COLORS.PRIMARY}>
      {strong}
    </AppText>
  </AppText>
)
