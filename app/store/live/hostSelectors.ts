import type { RootState } from '../root.ts'
import { selectCurrentUserHasDefaultPayment, selectMyUser } from '../users/currentUserSelectors.ts'

/** Time on air is charged: whoever plans a show has a card that its bank has agreed to, or is let in without one. */
export function selectMayPlanShow(state: RootState) {
  const { metadata, privateData } = selectMyUser(state)
  // Their record says so a moment later.
  const isConfirmed =
    Boolean(privateData?.clientSecretSetupIntent) || state.myUser.attachPaymentMethodResult === 'success'
  return Boolean(metadata?.canCreateLiveSession) || (isConfirmed && selectCurrentUserHasDefaultPayment(state))
}
