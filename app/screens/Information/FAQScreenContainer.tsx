import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { t } from '../../i18n/t.ts'
import { FaqSectionRow } from './FaqSectionRow.tsx'
import { faqStaticSections } from './faqStaticSections.ts'

export const FAQScreenContainer = () => {
  const [open, setOpen] = useState<readonly number[]>([])
  const { openPage, webSheet } = useWebSheet()
  const toggle = (id: number) => setOpen(open.includes(id) ? open.filter(other => other !== id) : [...open, id])

  return (
    <ScreenFrame back isModal>
      <HighlightedTitle>{t('screen:faq:Title')}</HighlightedTitle>
      {faqStaticSections.map((section, place) => (
        <View key={section.id} style={place > 0 && styles.divided}>
          <FaqSectionRow
            section={section}
            isOpen={open.includes(section.id)}
            onToggle={() => toggle(section.id)}
            openLink={openPage}
          />
        </View>
      ))}
      {webSheet}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  divided: { borderTopWidth: 1, borderTopColor: materialTheme.COLORS.BORDER_COLOR, marginTop: BASE / 8 },
})
