import { useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { ChoiceList } from '../../components/ui/lists/ChoiceList.tsx'
import { handedTo } from '../../components/ui/page/handedTo.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { Handed } from '../../navigation/routes.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { choicesFor, type Row } from './choices.ts'

const nothing: readonly Row[] = []

const SelectWithSearch = (props: Partial<Handed['SelectWithSearch']>) => {
  const { items = nothing, selectedItemId, handleSetSelectedItem, canSetAsNewValue, title } = props
  const [text, setText] = useState('')
  const rows = useMemo(() => choicesFor(items, text, canSetAsNewValue), [items, text, canSetAsNewValue])

  const pick = (row: Row) => {
    goBackNavigation()
    handleSetSelectedItem?.(row.key, row)
  }

  return (
    <ScreenFrame back fixed title={title}>
      <ChoiceList
        role="radio"
        title={title}
        items={rows}
        search={props.dontShowSearch ? undefined : { text, setText, placeholder: props.searchPlaceholder }}
        isChosen={({ key }) => key === selectedItemId}
        look={({ label, isWarning, isToSet }, isChosen) => ({
          text: label,
          isWarning,
          mark: (isChosen || isToSet) && (
            <Icon
              family="Feather"
              name={isChosen ? 'check' : 'plus'}
              aria-label={isChosen ? undefined : t('screen:form:Add')}
              size={20}
              color={materialTheme.COLORS.PRIMARY}
              style={styles.mark}
            />
          ),
        })}
        onPick={pick}
      />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ mark: { marginLeft: BASE / 2 } })

/** Picks one value of a long list. */
export const SelectWithSearchScreen = handedTo('SelectWithSearch', SelectWithSearch)
