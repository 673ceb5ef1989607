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
  /** Whose page can be reported here. */
  userId?: string
  children: React.ReactNode
}

/** The black bar that stays in sight, and the page below it. */
export const ProfileFrame = ({ userId, children }: Props) => {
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
            userId && (
              <Tap aria-label={t('screen:form:More')} reach={reachOf(22)} onPress={() => report.current?.show()}>
                <Icon family="Feather" name="more-horizontal" size={22} color={kitColors.WHITE} />
              </Tap>
            )
          }
        />
      </View>
      {children}
      {userId && <ReportActionSheet ref={report} path={`/u/${userId}`} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: kitColors.WHITE },
  bar: { backgroundColor: kitColors.BLACK },
})
