import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { FaqSection } from './faqStaticSections.ts'

const { COLORS } = materialTheme

interface Props {
  section: FaqSection
  isOpen: boolean
  onToggle: () => void
  openLink: (url: string) => void
}

/** One topic of the help page: its name, and below it the answers while it is open. */
export const FaqSectionRow = ({ section: { question, answer, links = [] }, isOpen, onToggle, openLink }: Props) => (
  <View>
    <Tap aria-expanded={isOpen} style={styles.header} onPress={onToggle}>
      <AppText size={18} bold={isOpen} color={isOpen ? COLORS.PINK : COLORS.TRUE_BLACK} style={styles.topic}>
        {t(question)}
      </AppText>
      <Icon family="Entypo" name={isOpen ? 'chevron-down' : 'chevron-right'} size={24} color={COLORS.TRUE_BLACK} />
    </Tap>
    {isOpen && (
      <View style={styles.answer}>
        {answer.map(entry => (
          <View key={entry.question} style={styles.entry}>
            <AppText selectable role="heading" size={18} color={COLORS.PRIMARY_LIGHT}>
              {t(entry.question)}
            </AppText>
            {entry.paragraphs.map(text => (
              <AppText key={text} selectable size={18} color={COLORS.TRUE_BLACK} style={styles.justified}>
                {t(text)}
              </AppText>
            ))}
          </View>
        ))}
        {links.map(({ title, url }) => (
          <Tap key={url} role="link" reach={6} onPress={() => openLink(url)}>
            <AppText bold underline size={18} color={COLORS.PRIMARY}>
              {t(title)}
            </AppText>
          </Tap>
        ))}
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  header: { minHeight: 56, paddingVertical: BASE / 2, gap: BASE / 2, flexDirection: 'row', alignItems: 'center' },
  topic: { flex: 1 },
  answer: { paddingBottom: 1.5 * BASE, gap: BASE },
  entry: { gap: BASE / 4, paddingTop: BASE / 2 },
  justified: { textAlign: 'justify' },
})
