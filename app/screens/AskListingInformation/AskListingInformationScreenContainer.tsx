import { UnknownListing } from '../../components/listings/UnknownListing.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsStored } from '../../store/listings/listingSelectors.ts'
import { questionForm, sendMessageForListingInformation } from '../../store/messages/askListingInformation.ts'
import { AskListingInformationScreenView, boxHeight } from './AskListingInformationScreenView.tsx'

const schema = yup.object({ message: yup.string().required() })
const initial = { message: '' }

export const AskListingInformationScreenContainer = ({ route }: { route: { params?: { listingId?: string } } }) => {
  const { listingId = '' } = route.params ?? {}
  const isKnown = useSelector(selectIsStored(listingId))
  const form = useKeptForm(questionForm(listingId), { schema, initial })
  const { send, isLoading, error } = useSave(questionForm(listingId), form.changes, () => {
    goBackNavigation()
    navigate('Messages', { screen: 'MyMessages', params: { defaultAs: 'CUSTOMER', isNewSearch: true } })
  })
  const scroll = useErrorInView(error)

  return (
    // The keyboard leaves the whole box in view, and the button below it within reach.
    <ScreenFrame back isModal scroll={{ ref: scroll, bar: doneBar, bottomOffset: boxHeight + 40 }}>
      <HighlightedTitle>{t('screen:listing:AskListingInformationTitle')}</HighlightedTitle>
      {isKnown ? (
        <AskListingInformationScreenView
          listingId={listingId}
          isLoading={isLoading}
          failure={error ? t(error.status === 404 ? 'screen:listing:Gone' : 'screen:form:Error') : undefined}
          message={form.text('message')}
          onSend={form.submit(({ message }) => send(sendMessageForListingInformation(listingId, message)))}
        />
      ) : (
        <UnknownListing listingId={listingId} />
      )}
    </ScreenFrame>
  )
}
