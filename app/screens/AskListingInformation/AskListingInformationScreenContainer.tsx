import { useDispatch } from 'react-redux'
import { UnknownListing } from '../../components/listings/UnknownListing.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsStored } from '../../store/listings/listingSelectors.ts'
import {
  questionForm,
  questionTyped,
  sendMessageForListingInformation,
} from '../../store/messages/askListingInformation.ts'
import { AskListingInformationScreenView, boxHeight } from './AskListingInformationScreenView.tsx'

export const AskListingInformationScreenContainer = ({ route }: { route: { params?: { listingId?: string } } }) => {
  const { listingId = '' } = route.params ?? {}
  const dispatch = useDispatch()
  const isKnown = useSelector(selectIsStored(listingId))
  const text = useSelector(state => state.AskListingInformationScreen.questions[listingId]) ?? ''
  const { send, isLoading, error } = useSave(questionForm(listingId), text)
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
          text={text}
          onType={next => dispatch(questionTyped(listingId, next))}
          onSend={() => send(sendMessageForListingInformation(listingId, text))}
        />
      ) : (
        <UnknownListing listingId={listingId} />
      )}
    </ScreenFrame>
  )
}
