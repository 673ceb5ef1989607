import { onDemand } from '../../components/onDemand.tsx'
import type { editorRoutes } from '../routes.ts'
import type { Table } from '../table.ts'
import { SignInFirst } from './signInFirst.ts'

export const editorTable: Table<typeof editorRoutes> = {
  QuickPay: {
    screen: onDemand(async () => (await import('../../screens/QuickPay/QuickPayScreen.tsx')).QuickPayScreen),
    signedOut: SignInFirst,
  },
  MyQuickListings: { planned: 'My invoices' },
  QuickPayShippingStep: {
    screen: onDemand(
      async () =>
        (await import('../../screens/QuickPay/QuickInvoiceShippingFormContainer.tsx'))
          .QuickInvoiceShippingFormContainer,
    ),
    signedOut: SignInFirst,
  },
  EditListingDetailsStep: { planned: 'Details of the plant' },
  EditListingAddressStep: { planned: 'Where it ships from' },
  EditListingOnlyStep: {
    screen: onDemand(
      async () =>
        (await import('../../screens/EditListing/EditListingOnlyStepScreenContainer.tsx'))
          .EditListingOnlyStepScreenContainer,
    ),
    idOf: ({ formId = '' }: { formId?: string }) => formId,
  },
  EditListingInformationStep: { planned: 'About the plant' },
  EditListingPriceStep: { planned: 'Price' },
  EditListingImagesStep: { planned: 'Photos' },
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
