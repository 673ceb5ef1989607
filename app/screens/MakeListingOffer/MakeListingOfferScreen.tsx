import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BindingButton } from '../../components/BindingButton.tsx'
import { ActionsRequired } from '../../components/checkout/ActionsRequired.tsx'
import { ChangeShipping } from '../../components/checkout/ChangeShipping.tsx'
import { useBuyerNeeds } from '../../components/checkout/useBuyerNeeds.ts'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { doneBar } from '../../components/form/doneBar.ts'
import { wholeDollars } from '../../components/form/fieldRules.ts'
import { FormInput } from '../../components/form/FormInput.tsx'
import { PriceInput } from '../../components/form/PriceInput.tsx'
import { useForm } from '../../components/form/useForm.ts'
import { useSave } from '../../components/form/useSave.ts'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE } from '../../components/theme.ts'
import { convertMoneyToNumber, getMoney, type Money, readDollars } from '../../domain/money.ts'
import { isOfferMade } from '../../domain/offers.ts'
import { yup } from '../../domain/schema.ts'
import { label, t } from '../../i18n/t.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { offerForm, placeOffer } from '../../store/offers.ts'
import { confirmed } from './confirmed.ts'
import { OfferPrice } from './OfferPrice.tsx'
import { OfferTitle } from './OfferTitle.tsx'
import { useNegotiation } from './useNegotiation.ts'

type Props = { listingId: string } & ListingStackParams['MakeListingOffer']

const rules = yup.object({ price: wholeDollars(1), message: yup.string().trim() })

/** Somebody names a price: a buyer a first one, or either side another in the same negotiation. */
export const MakeListingOfferScreen = ({ listingId, ...params }: Props) => {
  const { between, order, price, unsettled } = useNegotiation(listingId, params)
  const { isInitiated, transitionRole: role } = between
  const [initial] = useState({
    price: unsettled ? String(getMoney(unsettled.offerAmount.amount)) : '',
    message: unsettled?.message ?? '',
  })
  const form = useForm({ schema: rules, initial })
  const { send, isLoading, error } = useSave(offerForm(between), form.changes)
  const { isReady, hasRate } = useBuyerNeeds(listingId)
  const canSend = isInitiated || isReady

  const moneyOf = (dollars: number): Money => ({ amount: dollars * 100, currency: price?.currency ?? 'USD' })
  const dollars = readDollars(form.values.price)
  // Only the message of a first offer can be missing.
  const isMade = !isInitiated && isOfferMade(order, role, moneyOf(dollars))
  const submit = form.submit(({ price, message = '' }) => {
    if (!canSend || isLoading) return
    const offer = { ...between, offerAmount: moneyOf(price), message }
    if (isMade) send(placeOffer(offer))
    else confirmed(offer, () => send(placeOffer(offer)))
  })

  return (
    <ScreenFrame
      back
      isModal
      scroll={{ bar: doneBar }}
      footer={
        <>
          {canSend && <OfferPrice listingId={listingId} dollars={dollars} role={role} isFirst={!isInitiated} />}
          {error && <ErrorBanner text={label(error.message)} />}
          <BindingButton
            title={t(isMade ? 'screen:listing:SendMessage' : 'screen:listing:SendOffer')}
            loading={isLoading}
            disabled={!canSend}
            onPress={submit}
          />
        </>
      }
      contentStyle={styles.page}
    >
      <OfferTitle listingId={listingId} price={price} />
      <PriceInput
        {...form.text('price')}
        label={t('screen:listing:YourOffer')}
        currencyLabel="$"
        placeholder={price && String(convertMoneyToNumber(price))}
      />
      {!isInitiated && (
        <FormInput
          {...form.text('message')}
          label={t('screen:messages:addMessage')}
          textContentType="textarea"
          autoCapitalize="none"
        />
      )}
      {hasRate && <ChangeShipping listingId={listingId} />}
      {!isInitiated && <ActionsRequired listingId={listingId} />}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE / 2, paddingBottom: BASE } })
