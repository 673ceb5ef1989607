import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { v7 as idInOrderOfTime } from 'uuid'
import { Button } from '../../components/ui/Button.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { NumberStepperField } from '../../components/ui/form/NumberStepperField.tsx'
import { PriceInput } from '../../components/ui/form/PriceInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { useSettled } from '../../components/ui/hooks/useSettled.ts'
import { BASE } from '../../components/ui/theme.ts'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { useStore } from '../../store/hooks.ts'
import { keepInvoiceLine, lineTyped } from '../../store/selling/invoiceLines.ts'
import { BubbleSelectField } from './BubbleSelectField.tsx'
import { lineRules, valuesOf } from './lineRules.ts'
import { SellerNet } from './SellerNet.tsx'
import { useEachChange } from './useEachChange.ts'

type Field = React.ComponentRef<typeof TextInput>

interface Props {
  /** A new one without it. */
  line?: InvoiceLine
  /** Whom the seller has billed so far. */
  buyers: readonly string[]
  close: () => void
  /** Begins the next line. */
  goOn: () => void
}

/** All of it stands above a phone's keyboard: at a live sale one line follows on the other. */
export const LineForm = ({ line, buyers, close, goOn }: Props) => {
  const dispatch = useDispatch()
  const room = useBottomRoom()
  // However often it is saved, it is one line.
  const [id] = useState(() => line?.id ?? idInOrderOfTime())
  const { getState } = useStore()
  const [initial] = useState(() => {
    const { typed } = getState().invoiceLines
    return typed && typed.line?.id === line?.id ? typed.values : valuesOf(line)
  })
  const form = useForm({ schema: lineRules, initial })
  useEachChange(form.changes, () => dispatch(lineTyped({ line, values: form.values })))
  const price = useRef<Field>(null)
  const buyer = useRef<Field>(null)

  const saveAnd = (then: () => void) =>
    form.submit(({ amount, ...values }) => {
      dispatch(keepInvoiceLine({ id, ...values, amount: amount * 100 }))
      then()
    })
  const save = saveAnd(close)
  const saveAndGoOn = saveAnd(goOn)
  // The second tap of a quick pair was meant for the line before.
  const isReady = useSettled(true) || form.changes > 0

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fields} contentContainerStyle={styles.content}>
        <FormInput
          {...form.text('label')}
          label={t('screen:myListings:QuickPayGenusSpeciesLabel')}
          placeholder={t('screen:myListings:QuickPayGenusSpeciesLabelPlaceholder')}
          autoFocus={!line}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => price.current?.focus()}
        />
        <View style={styles.row}>
          <View style={styles.half}>
            <PriceInput
              {...form.text('amount')}
              ref={price}
              label={t('screen:myListings:QuickPayPriceLabel')}
              currencyLabel="$"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => buyer.current?.focus()}
            />
          </View>
          <NumberStepperField
            {...form.value('quantity')}
            label={t('screen:myListings:QuickPayQuantityLabel')}
            size={16}
            minValue={1}
          />
        </View>
        <SellerNet typed={form.values.amount} />
        <BubbleSelectField
          {...form.pick('groupId')}
          ref={buyer}
          label={t('screen:myListings:QuickPayGroupIdLabel')}
          items={buyers}
          returnKeyType="done"
          onSubmitEditing={save}
        />
      </ScrollView>
      <View style={[styles.row, styles.buttons, room]}>
        {!line && (
          <Button
            secondary
            title={t('screen:myListings:QuickPaySaveAndAdd')}
            containerStyle={styles.half}
            onPress={() => isReady && saveAndGoOn()}
          />
        )}
        <Button title={t('screen:form:Save')} containerStyle={styles.half} onPress={save} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  fields: { flexGrow: 0 },
  content: { paddingHorizontal: BASE },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: BASE },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  buttons: { columnGap: BASE / 2, rowGap: BASE / 2, paddingHorizontal: BASE, paddingTop: BASE / 2 },
})
