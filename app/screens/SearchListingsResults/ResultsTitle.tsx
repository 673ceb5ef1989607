import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { getSearchLabel } from '../../domain/searchQuery.ts'
import type { SearchFilters } from '../../navigation/routes.ts'

interface Props {
  search: SearchFilters
  /** How many there are, or that they are looked for. */
  text?: string
  muted?: boolean
}

/** What was searched for, as far as it has a name. */
export const ResultsTitle = ({ search, text, muted }: Props) => {
  const label = getSearchLabel(search)
  return (
    <View style={styles.title}>
      {label !== '' && (
        <AppText bold h3 role="heading" numberOfLines={2} color={materialTheme.COLORS.PRIMARY}>
          {label.charAt(0).toUpperCase() + label.slice(1)}
        </AppText>
      )}
      {text && (
        <AppText muted={muted} size={label ? 20 : 26}>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ title: { padding: BASE } })
