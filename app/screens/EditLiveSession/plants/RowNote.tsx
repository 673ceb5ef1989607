import { useAnnouncement } from '../../../components/ui/hooks/useAnnouncement.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'

const { ERROR, INFO, MUTED } = materialTheme.COLORS

interface Props {
  text: string
  /** Says itself. */
  isFailure?: boolean
  isLink?: boolean
}

/** The last line of a plant: what becomes of it, or what a tap does. It is there in every state, so that no row jumps. */
export const RowNote = ({ text, isFailure = false, isLink = false }: Props) => {
  useAnnouncement(isFailure ? text : undefined)
  return (
    <AppText
      size={13}
      aria-live={isLink ? undefined : 'polite'}
      underline={isLink}
      color={isFailure ? ERROR : isLink ? INFO : MUTED}
    >
      {text}
    </AppText>
  )
}
