import type { TextKey } from '../../i18n/keys.ts'
import { navigate } from '../../navigation/service.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { RichText } from '../ui/text/RichText.tsx'
import { BASE } from '../ui/theme.ts'

/** What somebody agrees to by going on; it leads to the terms, which its bold words name. */
export const TermsText = ({ textKey }: { textKey: TextKey }) => (
  <Tap role="link" style={{ paddingVertical: BASE / 2 }} onPress={() => navigate('TermsOfServices')}>
    <RichText size={12} textKey={textKey} tags={{ bold: underlined }} />
  </Tap>
)

const underlined = (text: string) => (
  <AppText size={12} bold underline>
    {text}
  </AppText>
)
