import { useIsFocused } from '@react-navigation/native'
import { useRef } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import type { ActionSheetHandle } from '../../components/ActionSheet.tsx'
import { Header } from '../../components/Header.tsx'
import { Icon } from '../../components/Icon.tsx'
import { ReportActionSheet } from '../../components/ReportActionSheet.tsx'
import { reachOf, Tap } from '../../components/Tap.tsx'
import { kitColors } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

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
                <Icon family="Feather" name="more-horizontal" size={22} color={kitColors.WHITE} />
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
  screen: { flex: 1, backgroundColor: kitColors.WHITE },
  bar: { backgroundColor: kitColors.BLACK },
})
