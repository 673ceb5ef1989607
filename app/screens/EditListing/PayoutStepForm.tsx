/*
 * Runs the payout step in two phases that share one page and one main button. Until the seller has
 * an account, the button submits the bank form and creates one. After that the fields are locked
 * and the button leads through verification: it fetches a missing link again, opens the page, and
 * once that was opened publishes. The switch between phases is hasAccount from the store, so it
 * turns as soon as the store knows of the account.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EditListingStepLayout } from '../../components/selling/EditListingStepLayout.tsx'
import { PayoutFields } from '../../components/selling/PayoutFields.tsx'
import { payoutRules } from '../../components/selling/payoutRules.ts'
import { useVerificationLink } from '../../components/selling/useVerificationLink.ts'
import { VerificationNotice } from '../../components/selling/VerificationNotice.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { bankNamingOf } from '../../domain/bankAccount.ts'
import { noBank, payoutRecordOf } from '../../domain/selling/payout.ts'
import { t } from '../../i18n/t.ts'
import type { Handed } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { createStripeAccountMaybe, payoutStep } from '../../store/selling/payoutAccount.ts'
import { selectCurrentUserHasAStripeAccount } from '../../store/users/currentUserSelectors.ts'

/**
 * Every field starts with a value, including the postal code, which is part of the form even when
 * it is not asked for.
 */
const initial = { isCompany: false, ...noBank, postalCode: '' }

/** Asks a first-time seller where their money goes, has them prove who they are, and publishes their listing. */
export const PayoutStepForm = (listing: Handed['EditListingPaymentStep']) => {
  // The address is optional, so an empty object keeps the reads below from throwing.
  const { shippingAddressFrom: address = {}, publish, saveAndQuit } = listing
  // A country of 'us' becomes 'US', and a missing or empty one falls back to 'US' as well, because
  // || also replaces an empty string.
  const country = address.country?.toUpperCase() || 'US'
  // Asked for only if the shipping address brings no zip. The rules and the fields both get this
  // flag, so that a hidden field is not required.
  const needsPostalCode = !address.zip
  const hasAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const form = useForm({ schema: payoutRules(country, needsPostalCode), initial })
  // The key payoutStep has to be the one handed to createStripeAccountMaybe below, so that this
  // hook follows that very save.
  const account = useSave(payoutStep, form.changes)
  // The listing is saved under its own form's key, and onPublished is handed on for when that is
  // done.
  const publication = useSave(listing.form, undefined, listing.onPublished)
  const verification = useVerificationLink(hasAccount)
  // Closing the verification page publishes too, so a seller who comes back from it need not press
  // the button again.
  const { openPage, webSheet } = useWebSheet({ removeMobileParam: true, modalTopOffset: 40, handleClose: publish })

  // Leaving takes two renders: the flag first marks the values as unchanged, so that the layout
  // has nothing to ask about, and only then does the hook leave and save the draft.
  const [isQuitting, setIsQuitting] = useState(false)
  useOnceInFront(isQuitting, () => {
    leave()
    saveAndQuit()
  })

  // Company flag and postal code are split off, since payoutRecordOf takes the bank's fields apart
  // from the details of the person.
  const createAccount = form.submit(({ isCompany, postalCode, ...bank }) =>
    account.send(
      createStripeAccountMaybe(payoutRecordOf(bank, { address, country, postalCode, isCompany }), payoutStep),
    ),
  )
  const { link } = verification
  // Set when the page is opened, not when it is completed: it records a visit, not a result.
  const [hasSeenPage, setHasSeenPage] = useState(false)
  const verify = (url: string) => {
    setHasSeenPage(true)
    openPage(url)
  }
  // Without a link the button is enabled only after a failure, so the first case is a retry. With
  // a link, the first press opens the page and the next one publishes.
  const goOn = () => {
    if (!link) verification.tryAgain()
    else if (hasSeenPage) publish()
    else verify(link)
  }

  return (
    <>
      <EditListingStepLayout
        stepName={t('screen:listing:PaymentInformationStepTitleShort').toUpperCase()}
        // What is asked on leaving: nothing is deleted, the listing still stands in its form.
        isDraft
        valuesHaveNotChanged={isQuitting}
        save={hasAccount ? publication : account}
        publishCTADisabled={hasAccount ? !link && !verification.hasFailed : bankNamingOf(country) === 'unknown'}
        isSubmitLater={hasAccount && !hasSeenPage}
        handleSubmit={hasAccount ? goOn : createAccount}
        handleSaveValues={() => setIsQuitting(true)}
        headerProps={{ rightElement: null }}
      >
        <PayoutFields
          form={form}
          country={country}
          needsPostalCode={needsPostalCode}
          disabled={hasAccount || account.isLoading}
        />
        {publication.isSent ? (
          <AppText p center role="status" aria-live="polite">
            {t('screen:listing:ListingCreating')}
          </AppText>
        ) : (
          hasAccount && <VerificationNotice {...verification} openPage={verify} isSeen={hasSeenPage} />
        )}
        <View style={styles.badge}>
          <PaymentProviderBadge width={150} height={100} />
        </View>
      </EditListingStepLayout>
      {webSheet}
    </>
  )
}

/**
 * The margin sets the badge off from whichever notice or text comes above it.
 */
const styles = StyleSheet.create({ badge: { alignItems: 'center', marginTop: BASE } })
