import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { partOfForm } from '../../screens/EditListing/partOfForm.ts'
import type { editorRoutes } from '../routes.ts'
import type { Table } from '../table.ts'
import { SignInFirst } from './signInFirst.ts'

export const editorTable: Table<typeof editorRoutes> = {
  QuickPay: {
    screen: onDemand(async () => (await import('../../screens/QuickPay/QuickPayScreen.tsx')).QuickPayScreen),
    signedOut: SignInFirst,
  },
  MyQuickListings: {
    screen: onDemand(
      async () => (await import('../../screens/QuickPay/QuickInvoiceListContainer.tsx')).QuickInvoiceListContainer,
    ),
    signedOut: SignInFirst,
  },
  QuickPayShippingStep: {
    screen: onDemand(
      async () =>
        (await import('../../screens/QuickPay/QuickInvoiceShippingFormContainer.tsx'))
          .QuickInvoiceShippingFormContainer,
    ),
    signedOut: SignInFirst,
  },
  EditListingDetailsStep: { screen: partOfForm('details') },
  EditListingAddressStep: { screen: partOfForm('shipping') },
  EditListingOnlyStep: {
    screen: onDemand(
      async () =>
        (await import('../../screens/EditListing/EditListingOnlyStepScreenContainer.tsx'))
          .EditListingOnlyStepScreenContainer,
    ),
    idOf: ({ formId = '' }: { formId?: string }) => formId,
  },
  EditListingInformationStep: { screen: partOfForm('details') },
  EditListingPriceStep: { screen: partOfForm('price') },
  EditListingImagesStep: { screen: partOfForm('photos') },
  EditListingPaymentStep: {
    screen: onDemand(
      async () =>
        (await import('../../screens/EditListing/EditListingPaymentStepScreenContainer.tsx'))
          .EditListingPaymentStepScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  SelectIdentityDocument: {
    screen: onDemand(
      async () => (await import('../../screens/Payouts/SelectIdentityDocumentScreen.tsx')).SelectIdentityDocumentScreen,
    ),
  },
}
