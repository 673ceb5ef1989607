import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { openUrl } from '../../device/links/openUrl'
import { t } from '../../i18n/t.ts'
import type { Section } from './sections.tsx'
import { type Address, SettingsItem } from './SettingsItem.tsx'

interface Props {
  top: React.ReactNode
  sections: readonly Section[]
  /** Below the sections. */
  children?: React.ReactNode
}

/** A page of titled rows; what they show of the web comes up in a sheet. */
export const MenuPage = ({ top, sections, children }: Props) => {
  const { openPage, webSheet } = useWebSheet()
  const openAddress = ({ url, isExternal }: Address) => (isExternal ? openUrl(url) : openPage(url))

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {top}
        {sections.map(({ heading, rows }) => (
          <View key={heading}>
            <AppText bold center role="heading" size={11} color={materialTheme.COLORS.PRIMARY} style={styles.heading}>
              {t(heading)}
            </AppText>
            {rows.map(row => (
              <SettingsItem key={row.title} row={row} openAddress={openAddress} />
            ))}
          </View>
        ))}
        {children}
      </ScrollView>
      {webSheet}
    </>
  )
}

const styles = StyleSheet.create({
  page: { paddingBottom: 2 * BASE },
  heading: { paddingTop: 1.5 * BASE, paddingBottom: BASE / 4 },
})
