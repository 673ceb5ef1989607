import { showAlert } from '../device/alert'
import { isRefusal } from '../domain/errors.ts'
import { label, t } from '../i18n/t.ts'
import { whyNoBid } from '../i18n/whyNoBid.ts'
import { whyNoCard } from '../i18n/whyNoCard.ts'
import { whyNotBilled } from '../i18n/whyNotBilled.ts'
import { isOpen, navigate } from '../navigation/service.ts'
import { listingMoveFailed } from '../store/listingWrites.ts'
import { publishQuickListing } from '../store/quickListing.ts'
import type { StoredError } from '../store/reducer.ts'
import { type Form, saveFailures } from '../store/saves.ts'
import type { AppWatcher } from './watcher.ts'

/** As the forms themselves are headed. */
const titles = {
  AddReview: 'screen:reviews:ReviewFormreviewSubmit',
  AskListingInformation: 'screen:listing:AskListingInformationTitle',
  BidListing: 'screen:listing:PlaceBid',
  Checkout: 'screen:checkout:DeliveryAddress',
  Dispute: 'screen:booking:DisputeModalCTA',
  EditListingOnlyStep: 'screen:listing:EditListingSaleTitle',
  EditUserInfo: 'screen:user:PersonalInformation',
  MakeListingOffer: 'screen:listing:MakeYourOffer',
  PaymentMethod: 'screen:user:PaymentMethod',
  QuickPayShippingStep: 'screen:myListings:QuickPayTitle',
  UpdateCurrentUserBio: 'screen:user:ProfileSettingsFormbioHeading',
  UpdateCurrentUserEmail: 'screen:user:UpdateEmail',
  UpdateCurrentUserName: 'screen:user:UpdateUserName',
  UpdateCurrentUserPassword: 'screen:user:PasswordChangePagetitle',
  WithdrawalsMethods: 'screen:user:Withdrawals',
} as const satisfies Record<Exclude<Form[0], 'EditListingPaymentStep'>, string>
const reasons: Partial<Record<Form[0], (error: StoredError) => string>> = {
  AddReview: ({ message }) => label(message ?? 'screen:form:NotSaved'),
  BidListing: whyNoBid,
  Checkout: () => t('screen:checkout:AddressNotKept'),
  MakeListingOffer: ({ message }) => label(message),
  PaymentMethod: whyNoCard,
}

/** Whoever mends something in passing is led back by the form itself. */
const open = ([screen, params]: Form) => navigate(screen, screen === 'PaymentMethod' ? { quickAdd: true } : params)

/** Says what came to nothing, and hears whether somebody wants another try. */
const isWantedAgain = (title: string, message: string) =>
  new Promise<boolean>(resolve =>
    showAlert({
      title,
      message,
      buttons: [
        { text: t('screen:form:Close'), style: 'cancel', onPress: () => resolve(false) },
        { text: t('screen:form:TryAgain'), onPress: () => resolve(true) },
      ],
    }),
  )

const moves = {
  CLOSE_DRAFT_LISTING_REQUESTED: 'screen:listing:ConfirmDeleteCTA',
  CLOSE_LISTING_REQUESTED: 'screen:listing:ConfirmCloseCTA',
  OPEN_LISTING_REQUESTED: 'screen:listing:ConfirmOpenCTA',
} as const

/** Whoever stays reads on the form itself what became of it, or on the step that publishes it. */
const isThere = (form: Form) =>
  isOpen(...form) || (form[0] === 'EditListingOnlyStep' && isOpen('EditListingPaymentStep'))

export const savesWatcher: AppWatcher = ({ every }) => {
  // Whoever has left hears of a failure where they are.
  every(saveFailures, async (task, { request, error }) => {
    const { form } = request
    if (!form) return
    const [screen] = form
    // Whoever publishes comes to this one by themselves; the address step says only what becomes of the order.
    if (screen === 'EditListingPaymentStep' || (screen !== 'Checkout' && isThere(form))) return
    const reason =
      'type' in request && publishQuickListing.match(request)
        ? whyNotBilled(error, request.payload.invoice.groupId)
        : (reasons[screen]?.(error) ?? (error.type === 'system' ? label(error.message) : t('screen:form:NotSaved')))
    if (!(await task.wait(isWantedAgain(t(titles[screen]), reason)))) return
    // What was refused has to be changed first, and bank details are not kept: then the form opens again. That of a
    // listing would be empty, or another listing's.
    const isKept = screen === 'EditListingOnlyStep' || !isRefusal(error.status)
    if (isKept && 'type' in request) task.put(request)
    else open(form)
  })

  every(listingMoveFailed, async (task, { request, error }) => {
    const reason = t(error.status ? 'screen:form:Error' : 'screen:user:NetworkLost')
    const { groupId } = task.state().entities.listings[request.listingId]?.publicData ?? {}
    const title = groupId ? `${t('screen:listing:Delete')}: ${groupId}` : t(moves[request.type])
    if (await task.wait(isWantedAgain(title, reason))) task.put(request)
  })
}
