import type { TextKey } from '../i18n/keys.ts'
import { navigate } from '../navigation/service.ts'
import { AppText } from './AppText.tsx'
import { RichText } from './RichText.tsx'
import { Tap } from './Tap.tsx'
import { BASE } from './theme.ts'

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
