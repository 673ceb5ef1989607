import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { capitalise } from '../../domain/text.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { titleOf } from './titleOf.ts'

interface Props {
  search: SearchFilters
  /** How many there are, or that they are looked for. */
  text?: string
  muted?: boolean
}

/** What was searched for, as far as it has a name. */
export const ResultsTitle = ({ search, text, muted }: Props) => {
  const title = titleOf(search)
  // Where it has none, their number is the title.
  const heading = title === '' && !muted && ({ role: 'heading', 'aria-level': 1 } as const)
  return (
    <View style={styles.title}>
      {title !== '' && (
        <AppText bold h3 role="heading" aria-level={1} numberOfLines={2} color={materialTheme.COLORS.PRIMARY}>
          {capitalise(title)}
        </AppText>
      )}
      {text && (
        <AppText muted={muted} {...heading} size={title ? 20 : 26}>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ title: { padding: BASE } })
