import { useIsFocused } from '@react-navigation/native'
import { useRef } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { ReportActionSheet } from '../../components/listings/ReportActionSheet.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Header } from '../../components/ui/page/Header.tsx'
import type { ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  /** Whom one can report here; nobody has a reason to report themselves. */
  reportedId?: string
  children: React.ReactNode
}

/** The black bar that stays in sight, and the page below it. */
export const ProfileFrame = ({ reportedId, children }: Props) => {
  const report = useRef<ActionSheetHandle>(null)
  return (
    <View style={styles.screen}>
      {useIsFocused() && <StatusBar barStyle="light-content" />}
      <View style={styles.bar}>
        <Header
          back
          isModal
          white
          rightElement={
            reportedId && (
              <Tap aria-label={t('screen:form:More')} reach={reachOf(22)} onPress={() => report.current?.show()}>
                <Icon family="Feather" name="more-horizontal" size={22} color={COLORS.WHITE} />
              </Tap>
            )
          }
        />
      </View>
      {children}
      {reportedId && <ReportActionSheet ref={report} path={`/u/${reportedId}`} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  bar: { backgroundColor: COLORS.TRUE_BLACK },
})
