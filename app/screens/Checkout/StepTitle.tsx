import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

interface Props {
  start: string
  end: string
}

/** What a step of the checkout is for. */
export const StepTitle = ({ start, end }: Props) => (
  <AppText h4 bold role="heading" aria-level={1}>
    {start}{' '}
    <AppText h4 bold color={materialTheme.COLORS.INFO}>
      {end}
    </AppText>
  </AppText>
)
