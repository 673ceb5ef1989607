import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { Conversations } from './Conversations.tsx'
import { useRole } from './useRole.ts'
import { WriteTo } from './WriteTo.tsx'

const { COLORS } = materialTheme

/** The inbox. */
export const MyMessagesScreen = ({ route }: { route: { params?: RouteParams['MyMessages'] } }) => {
  const { top } = useSafeAreaInsets()
  const { role, choose } = useRole(route.params)
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <Conversations
        key={role}
        role={role}
        header={
          <View style={styles.head}>
            <HighlightedTitle>{t('screen:messages:myMessages')}</HighlightedTitle>
            {role && choose && <WriteTo role={role} choose={choose} />}
          </View>
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE },
  head: { paddingHorizontal: BASE, paddingTop: BASE },
})
