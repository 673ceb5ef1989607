import { askBeforeClosing } from '../device/lifecycle/askBeforeClosing'
import { isFinalRefusal, isRefusal, storableError } from '../domain/errors.ts'
import { label, t } from '../i18n/t.ts'
import { whyNoBid } from '../i18n/whyNoBid.ts'
import { whyNoCard } from '../i18n/whyNoCard.ts'
import { whyNotBilled } from '../i18n/whyNotBilled.ts'
import { isOpen, navigate } from '../navigation/service.ts'
import type { ActionOf } from '../store/actions.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'
import { publishQuickListing } from '../store/selling/billing.ts'
import * as writes from '../store/selling/listingWrites.ts'
import { deleteToken } from '../store/session.ts'
import { type FormRoute, submissionFailed } from '../store/submissions.ts'
import { isWantedAgain } from './isWantedAgain.ts'
import type { AppWatcher } from './watcher.ts'

/** As the forms themselves are headed. */
const titles = {
  AddReview: 'screen:reviews:ReviewFormreviewSubmit',
  AskListingInformation: 'screen:listing:AskListingInformationTitle',
  BidListing: 'screen:listing:PlaceBid',
  Checkout: 'screen:checkout:DeliveryAddress',
  Dispute: 'screen:booking:DisputeModalCTA',
  EditListingOnlyStep: 'screen:listing:EditListingSaleTitle',
  EditLiveSession: 'screen:live:EditLiveSessionTitle',
  EditUserInfo: 'screen:user:PersonalInformation',
  LiveSession: 'screen:live:EditLiveSessionTitle',
  LiveSessionWaiting: 'screen:checkout:DeliveryAddress',
  MakeListingOffer: 'screen:listing:MakeYourOffer',
  PaymentMethod: 'screen:user:PaymentMethod',
  QuickPayShippingStep: 'screen:myListings:QuickPayTitle',
  ScheduleNewLive: 'screen:live:LiveSessionInformation',
  SelectLiveModerators: 'screen:live:Moderators',
  UpdateCurrentUserBio: 'screen:user:ProfileSettingsFormbioHeading',
  UpdateCurrentUserEmail: 'screen:user:UpdateEmail',
  UpdateCurrentUserName: 'screen:user:UpdateUserName',
  UpdateCurrentUserPassword: 'screen:user:PasswordChangePagetitle',
  WithdrawalsMethods: 'screen:user:Withdrawals',
} as const satisfies Record<Exclude<FormRoute[0], 'EditListingPaymentStep'>, string>
const reasons: Partial<Record<FormRoute[0], (error: StoredError) => string>> = {
  AddReview: ({ message }) => label(message ?? 'screen:form:NotSaved'),
  BidListing: whyNoBid,
  Checkout: () => t('screen:checkout:AddressNotKept'),
  MakeListingOffer: ({ message }) => label(message),
  PaymentMethod: whyNoCard,
}

/** Whoever mends something in passing is led back by the form itself, and a host off air to the page of their show. */
function open([screen, params]: FormRoute) {
  if (screen === 'LiveSession' || screen === 'EditLiveSession')
    return navigate('EditLiveSession', { liveId: String(params?.liveId) })
  return navigate(screen, screen === 'PaymentMethod' ? { quickAdd: true } : params)
}

/** Whoever stays reads on the form itself what became of it, or on the step that publishes it. */
const isThere = (form: FormRoute) =>
  isOpen(...form) ||
  (form[0] === 'EditListingOnlyStep' && isOpen('EditListingPaymentStep')) ||
  // A host saves a card on the way.
  (form[0] === 'PaymentMethod' && isOpen('ScheduleNewLive')) ||
  isAtShow(form)

/** There plants have their forms in sheets, and so have the addresses of buyers, in the room as before it opens. */
function isAtShow([screen, params]: FormRoute) {
  const isAt = (screen: 'LiveSession' | 'EditLiveSession' | 'LiveSessionWaiting') =>
    isOpen(screen, { liveId: params?.liveId })
  if (screen === 'LiveSessionWaiting') return isAt(screen) || isAt('LiveSession')
  return (screen === 'LiveSession' || screen === 'EditLiveSession') && isAt(screen)
}

/** Whoever has left hears of a failure where they are. */
async function tell(task: Task, { request, error }: Pick<ActionOf<typeof submissionFailed>, 'request' | 'error'>) {
  const { form } = request
  if (!form) return
  const [screen] = form
  // Whoever publishes comes to this one by themselves; the address step says only what becomes of the order.
  if (screen === 'EditListingPaymentStep' || (screen !== 'Checkout' && isThere(form))) return
  const reason =
    'type' in request && publishQuickListing.match(request)
      ? whyNotBilled(error, request.payload.invoice.groupId)
      : (reasons[screen]?.(error) ?? (error.type === 'system' ? label(error.message) : t('screen:form:NotSaved')))
  if (!(await isWantedAgain(task, t(titles[screen]), reason))) return
  // What was refused has to be changed first, and bank details are not kept: then the form opens again.
  const isRefused = screen === 'EditListingOnlyStep' ? isFinalRefusal(error.status) : isRefusal(error.status)
  if (!isRefused && 'type' in request) task.put(request)
  else open(form)
}

/** What a write ends with, be it a log-out. */
async function endOf(task: Task, request: object) {
  for (;;) {
    const end = await task.take(deleteToken, writes.listingCreated, writes.listingUpdated, submissionFailed)
    if (!('request' in end) || end.request === request) return end
  }
}

export const submissionsWatcher: AppWatcher = ({ lasting: { every } }) => {
  every(submissionFailed, tell)

  // Nobody could write a whole listing again from memory, and a lost session ends what is on its way, too.
  every([writes.createListing, writes.createDraftListing, writes.updateListing], async (task, request) => {
    const allowClosing = askBeforeClosing()
    const end = await endOf(task, request)
    allowClosing()
    if ('isSessionLost' in end && end.isSessionLost) await tell(task, { request, error: storableError() })
  })

  every(writes.listingMoveFailed, async (task, { request, error }) => {
    const reason = t(error.status ? 'screen:form:Error' : 'screen:user:NetworkLost')
    const { groupId } = task.state().entities.listings[request.listingId]?.publicData ?? {}
    const title = groupId ? `${t('screen:listing:Delete')}: ${groupId}` : t(`screen:listing:Confirm${request.move}CTA`)
    if (await isWantedAgain(task, title, reason)) task.put(request)
  })
}
