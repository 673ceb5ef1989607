import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CheckboxField } from '../../components/ui/form/CheckboxField.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { label as textOf } from '../../i18n/t.ts'

const { COLORS } = materialTheme

export interface ChoiceFilterProps {
  title: string
  /** Of the listings' public data. */
  name: string
  options: readonly { readonly key: string | boolean; readonly label: string }[]
  /** Of the whole form: an option is true there while it is ticked. */
  values: Readonly<Record<string, unknown>>
  /** Always the same function, so that one tick redraws one row. */
  setFieldValue: (name: string, value: boolean) => void
  isCollapsedByDefault?: boolean
  dontShowDivider?: boolean
}

/** Options to tick, under a title that folds them away. */
export const MultiChoiceFilter = (props: ChoiceFilterProps) => {
  const { title, name, options, values, setFieldValue, isCollapsedByDefault = false, dontShowDivider = false } = props
  const entries = options.map(({ key, label }) => ({ entry: `${name}:${key}`, label }))
  // What was ticked should be in sight when the sheet is opened again.
  const [isOpen, setIsOpen] = useState(!isCollapsedByDefault || entries.some(({ entry }) => values[entry]))

  return (
    <View role="group" aria-label={title} style={[styles.group, !dontShowDivider && styles.divider]}>
      <Tap aria-expanded={isOpen} aria-label={title} style={styles.title} onPress={() => setIsOpen(!isOpen)}>
        <AppText bold size={18} color={COLORS.TRUE_BLACK} style={styles.text}>
          {title}
        </AppText>
        {(isCollapsedByDefault || !isOpen) && (
          <Icon family="Feather" name={isOpen ? 'chevron-right' : 'chevron-down'} size={24} color={COLORS.BLACK} />
        )}
      </Tap>
      {isOpen &&
        entries.map(({ entry, label }) => (
          <CheckboxField
            key={entry}
            name={entry}
            label={textOf(label)}
            lightWeightLabel
            hideDivider
            containerCheckBox={styles.row}
            checked={values[entry] === true}
            handleChange={setFieldValue}
          />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { paddingVertical: BASE / 2 },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLORS.DEFAULT },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE / 2 },
  text: { flexShrink: 1 },
  row: { marginBottom: 0 },
})
