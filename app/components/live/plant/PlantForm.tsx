import { useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { typeOfSales } from '../../../domain/listings/catalogue.ts'
import { t } from '../../../i18n/t.ts'
import { SaleTypeSelector } from '../../selling/SaleTypeSelector.tsx'
import { FormInput } from '../../ui/form/FormInput.tsx'
import { NumberStepperField } from '../../ui/form/NumberStepperField.tsx'
import { PriceInput } from '../../ui/form/PriceInput.tsx'
import { useSteady } from '../../ui/hooks/useSteady.ts'
import { BASE } from '../../ui/theme.ts'
import { AuctionTimerPicker, auctionTimers } from './AuctionTimerPicker.tsx'
import { type PlantFormState, PlantShipping } from './PlantShipping.tsx'

interface Props {
  form: PlantFormState
  /** The field for its photo. */
  photo: React.ReactNode
  /** Stands below its price. */
  belowPrice?: React.ReactNode
  /** Begins with the name. */
  autoFocus?: boolean
}

/** A plant of a show, new or to be edited. What is asked of every plant comes first, above the keyboard. */
export const PlantForm = ({ form, photo, belowPrice, autoFocus }: Props) => {
  const amount = useRef<React.ComponentRef<typeof TextInput>>(null)
  const isAuction = form.values.type === 'auction'
  const changeQuantity = useSteady((_name: string, quantity: number) => {
    form.change('quantity', quantity)
    form.change('foundQuantity', form.stored.quantity)
  })
  return (
    <>
      <SaleTypeSelector options={typeOfSales} {...form.value('type')} />
      <View style={styles.row}>
        {photo}
        <View style={styles.fields}>
          <FormInput
            {...form.text('label')}
            small
            label={t('screen:myListings:QuickPayGenusSpeciesLabel')}
            placeholder={t('screen:myListings:QuickPayGenusSpeciesLabelPlaceholder')}
            autoCapitalize="words"
            autoFocus={autoFocus}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => amount.current?.focus()}
          />
          <PriceInput
            {...form.text('amount')}
            ref={amount}
            small
            currencyLabel="$"
            label={t(isAuction ? 'screen:live:AddPlantAuctionStartPrice' : 'screen:myListings:QuickPayPriceLabel')}
          />
          {belowPrice}
        </View>
      </View>
      {isAuction ? (
        <AuctionTimerPicker items={auctionTimers} {...form.pick('auctionTimer')} />
      ) : (
        <NumberStepperField
          {...form.value('quantity')}
          onChangeValue={changeQuantity}
          label={t('screen:myListings:QuickPayQuantityLabel')}
          minValue={1}
        />
      )}
      <PlantShipping form={form} />
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BASE },
  fields: { flex: 1 },
})
