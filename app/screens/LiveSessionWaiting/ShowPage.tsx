import { useIsFocused } from '@react-navigation/native'
import { use } from 'react'
import { ScrollView, StatusBar, StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { isAndroid } from '../../device/platform'

interface Props {
  /** What lies over the end of the page, and hides none of it. */
  covered: number
  children: React.ReactNode
}

/** The dark page around a show, before it begins and after it has ended. */
export const ShowPage = ({ covered, children }: Props) => {
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {}
  return (
    <>
      {useIsFocused() && <StatusBar hidden={isAndroid} barStyle="light-content" />}
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ paddingTop: isAndroid ? 0 : top, paddingBottom: covered + bottom + BASE }}
      >
        {children}
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: materialTheme.COLORS.TRUE_BLACK } })
