/*
 * Takes a price, shows what it comes to and sends it as an offer. The typed text becomes
 * `offered`, which OfferPrice uses to request a preview; the preview's line items arrive in the
 * store's bookingScreen slice, and the form reads them back from there to decide whether the
 * button may send. Submitting goes through useSave, either directly or after the question in
 * confirmed.ts. Both sides of a negotiation use the form: isInitiated drops the message field and
 * the buyer's requirements.
 */
import { StyleSheet } from 'react-native'
import { ActionsRequired } from '../../components/buying/ActionsRequired.tsx'
import { ChangeShipping } from '../../components/buying/ChangeShipping.tsx'
import { useBuyerNeeds } from '../../components/buying/useBuyerNeeds.ts'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { wholeDollars } from '../../components/ui/form/fieldRules.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { PriceInput } from '../../components/ui/form/PriceInput.tsx'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { getStandingOffer, isOfferMade } from '../../domain/buying/offers.ts'
import { convertMoneyToNumber, formatMoney, type Money, readDollars } from '../../domain/money.ts'
import { yup } from '../../domain/schema.ts'
import { label, t } from '../../i18n/t.ts'
import { goBackNavigation, isOpen } from '../../navigation/service.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { offerForm, placeOffer } from '../../store/buying/offers.ts'
import { useSelector } from '../../store/hooks.ts'
import { AboveAsking } from './AboveAsking.tsx'
import { confirmed } from './confirmed.ts'
import { OfferPrice } from './OfferPrice.tsx'
import { OfferTitle } from './OfferTitle.tsx'
import type { useNegotiation } from './useNegotiation.ts'

/**
 * Used twice, in the schema and alone on the raw text, so the preview and the submission accept
 * the same amounts.
 */
const price = wholeDollars(1)
const rules = yup.object({ price, message: yup.string().trim() })
const initial = { price: '', message: '' }

/** For a buyer's first price, or for another one that either side names in the same negotiation. */
export const OfferForm = ({ between, order, price: present }: ReturnType<typeof useNegotiation>) => {
  const { listingId, isInitiated, transitionRole: role } = between
  // The same route identifies the kept form, the save and, spread into isOpen, this screen. They
  // have to agree, or the form would close on account of a save that is not its own.
  const route = offerForm(between)
  const form = useKeptForm(route, { schema: rules, initial })
  const { send, isLoading, error } = useSave(route, form.changes, () => {
    // Whoever comes back to it has been told; for all others it is closed already.
    if (isOpen(...route)) goBackNavigation()
  })
  const { isReady, hasRate } = useBuyerNeeds(listingId)

  // Amounts are held in hundredths: 25 dollars become an amount of 2500. The currency follows the
  // present price, and is USD while there is none.
  const moneyOf = (dollars: number): Money => ({ amount: dollars * 100, currency: present?.currency ?? 'USD' })
  const typed = form.values.price
  // Text that breaks the rule gives undefined and not zero, so half-typed input never reaches the
  // preview as an amount. The rule is checked before readDollars sees the text.
  const offered = price.isValidSync(typed) ? moneyOf(readDollars(typed)) : undefined
  // OfferPrice below fills these line items. For a first offer they can be there before anything
  // is typed, as the listing is then priced as it stands; pressing the button in that state runs
  // the validation.
  const hasPrice = useSelector(({ bookingScreen }) => Boolean(bookingScreen.lineItems))
  const isPricing = useSelector(({ bookingScreen }) => bookingScreen.isLoadingLineItems)
  // What a buyer still has to provide does not hold up an initiated offer; any other one waits for
  // isReady.
  const isAllowed = isInitiated || isReady
  // Nobody agrees to a total that they have not seen. Without an amount, the button says what is wrong with it.
  const canSend = isAllowed && (hasPrice || (isInitiated && !offered))

  const rate = useSelector(state => selectSavedRate(state, listingId))
  // Left undefined for an initiated offer, so the note that one's own offer still stands cannot
  // appear there. Otherwise it shows only if the last price came from the same role, not from the
  // other side.
  const standing = isInitiated ? undefined : getStandingOffer(order)
  // Only the message of a first offer can be missing.
  const isMade = !isInitiated && offered !== undefined && isOfferMade(order, { by: role, price: offered, rate })
  // This `price` is the validated number of dollars handed over by the form, and hides the rule of
  // the same name above.
  const submit = form.submit(({ price, message = '' }) => {
    // The button alone does not stop everything: while a price is loading for somebody who is
    // allowed to send, it stays enabled although canSend may be false. This check also drops a
    // second press during a running save.
    if (!canSend || isLoading) return
    const offer = { ...between, offerAmount: moneyOf(price), message }
    // Repeating the same price at the same rate only adds a message, so nobody is asked to confirm
    // it. A new price goes through the question first, and is sent only from its callback. The
    // button's title depends on the same flag.
    if (isMade) send(placeOffer(offer))
    else confirmed(offer, () => send(placeOffer(offer)))
  })

  // OfferPrice is mounted only once sending is allowed, so until then this screen requests no line
  // items. Locked holds the fields during a save, which keeps the visible price equal to the one
  // being sent. A save error is shown only beside a price, since without one OfferPrice may have a
  // failure of its own to report.
  return (
    <ScreenFrame
      back
      isModal
      scroll={{ bar: doneBar }}
      footer={
        <>
          {error && hasPrice && <ErrorBanner text={label(error.message)} />}
          <BindingButton
            title={t(isMade ? 'screen:listing:SendMessage' : 'screen:listing:SendOffer')}
            loading={isLoading || isPricing}
            disabled={!canSend && !(isAllowed && isPricing)}
            onPress={submit}
          />
        </>
      }
      contentStyle={styles.page}
    >
      <OfferTitle listingId={listingId} price={present} isForBuyer={role === 'customer'} />
      {standing?.by === role && (
        <AppText bold>{t('screen:listing:OfferStands', { amount: formatMoney(standing.price) })}</AppText>
      )}
      <Locked isLocked={isLoading} style={styles.fields}>
        <PriceInput
          {...form.text('price')}
          label={t('screen:listing:YourOffer')}
          currencyLabel="$"
          placeholder={present && String(convertMoneyToNumber(present))}
        />
        {role === 'customer' && <AboveAsking listingId={listingId} offered={offered} />}
        {!isInitiated && (
          <FormInput
            {...form.text('message')}
            label={t('screen:messages:addMessage')}
            textContentType="textarea"
            autoCapitalize="none"
          />
        )}
        {hasRate && <ChangeShipping listingId={listingId} />}
      </Locked>
      {!isInitiated && <ActionsRequired listingId={listingId} />}
      {isAllowed && <OfferPrice listingId={listingId} offered={offered} role={role} isFirst={!isInitiated} />}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE / 2, paddingBottom: BASE },
  fields: { gap: BASE / 2 },
})
