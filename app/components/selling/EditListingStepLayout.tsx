import { useEffect, useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserHasAStripeAccount } from '../../store/users/currentUserSelectors.ts'
import { doneBar } from '../ui/form/doneBar.ts'
import { MistakesInView } from '../ui/form/MistakesInView.tsx'
import { useErrorInView } from '../ui/form/useErrorInView.ts'
import { useQuestionOnLeaving } from '../ui/form/useQuestionOnLeaving.ts'
import type { useSave } from '../ui/form/useSave.ts'
import { useSteady } from '../ui/hooks/useSteady.ts'
import type { HeaderProps } from '../ui/page/Header.tsx'
import { leave } from '../ui/page/leave.ts'
import { ScreenFrame } from '../ui/page/ScreenFrame.tsx'
import { SaveFailed } from '../ui/SaveFailed.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'
import { ListingHeaderActions } from './ListingHeaderActions.tsx'
import { ListingSaved } from './ListingSaved.tsx'
import { SaveButtons } from './SaveButtons.tsx'
import type { Way } from './saveWays.ts'

interface Props {
  stepName: string
  /** What is edited; a new listing and a copy have none yet. */
  listingId?: string
  isPublished?: boolean
  isDraft?: boolean
  /** The page was opened by itself, not from another step. */
  isFromRoot?: boolean
  /** There is nothing to save, and nothing that leaving could lose. */
  valuesHaveNotChanged: boolean
  /** Fields were refused. */
  hasFormErrors?: boolean
  /** How often that was so: the first of them comes into view. */
  refusals?: number
  /** What became of the last save, as `useSave` tells it. */
  save: Pick<ReturnType<typeof useSave>, 'isLoading' | 'error' | 'isSaved' | 'isSent'>
  /** In place of saying that the listing was saved. */
  successComponent?: React.ReactNode
  /** In place of "PUBLISH". */
  submitLabel?: string
  publishCTADisabled?: boolean
  /** Another button of the page comes first, and is the one that is filled. */
  isSubmitLater?: boolean
  /** Saves what is published, and publishes what is not. */
  handleSubmit: () => void
  handleSubmitAndDuplicate?: () => void
  /** Saves what was typed, as a draft where nothing is published yet; then the page closes, or a copy opens. */
  handleSaveValues: (hasToDuplicate?: boolean) => void
  /** Somebody leaves, and wants nothing of it to be saved. */
  handleGiveUp?: () => void
  /** Laid over the header's own; without a `rightElement` there is nothing to do from the header. */
  headerProps?: HeaderProps
  /** The fields. */
  children: React.ReactNode
}

/** The frame of a page on which a listing is written: its header, its buttons, and what became of a save. */
export const EditListingStepLayout = (props: Props) => {
  const { stepName, listingId, isPublished = false, isDraft = false, isFromRoot = false, save, children } = props
  const { valuesHaveNotChanged, hasFormErrors = false, refusals = 0, publishCTADisabled = false, isSubmitLater } = props
  const { submitLabel = t('screen:listing:Publish').toUpperCase(), successComponent, headerProps } = props
  const { handleSubmit, handleSubmitAndDuplicate, handleSaveValues, handleGiveUp } = props
  const hasAStripeAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const scroll = useErrorInView(save.error)
  const [way, setWay] = useState<Way>('submit')
  const running = save.isLoading ? way : undefined
  const roads: Record<Way, (() => void) | undefined> = {
    submit: handleSubmit,
    submitAndDuplicate: handleSubmitAndDuplicate,
    quit: () => handleSaveValues(),
    duplicate: () => handleSaveValues(true),
  }
  const go = useSteady((way: Way) => {
    setWay(way)
    roads[way]?.()
  })

  const isChanged = !valuesHaveNotChanged
  const isKept = isPublished || isDraft
  const [isDone, setIsDone] = useState(false)
  useEffect(() => {
    if (isDone) leave()
  }, [isDone])
  useQuestionOnLeaving(isChanged && !save.isSent && !isDone, {
    title: t(isKept ? 'screen:form:DoYouWantToSaveYourEdits' : 'screen:form:DoYouWantToCloseAndDelete'),
    message: t(isKept ? 'screen:form:DoYouWantToSaveYourEditsWarning' : 'screen:form:DoYouWantToCloseAndDeleteWarning'),
    leave: t(isKept ? 'screen:form:Close' : 'screen:form:Delete'),
    onLeave: handleGiveUp,
    other: { text: t('screen:form:Save'), onPress: () => go('quit') },
  })

  const actions = useMemo(
    () => (
      <ListingHeaderActions {...{ listingId, isPublished, isChanged, go, running }} onDone={() => setIsDone(true)} />
    ),
    [listingId, isPublished, isChanged, go, running],
  )

  return (
    <ScreenFrame
      back
      isModal={isFromRoot}
      rightElement={actions}
      {...headerProps}
      scroll={{ ref: scroll, bar: doneBar }}
    >
      <AppText h4 bold={!isPublished} role="heading" aria-level={1} style={styles.title}>
        {stepName}
      </AppText>
      <MistakesInView scroll={scroll} refusals={refusals}>
        {children}
      </MistakesInView>
      {save.isSaved && (successComponent ?? <ListingSaved listingId={listingId} />)}
      <SaveFailed error={save.error} />
      <SaveButtons
        go={go}
        running={running}
        submitLabel={isPublished ? t('screen:listing:Save').toUpperCase() : submitLabel}
        isOff={isPublished ? valuesHaveNotChanged : publishCTADisabled}
        canDuplicate={!isPublished && handleSubmitAndDuplicate !== undefined && hasAStripeAccount && isFromRoot}
        hasFormErrors={hasFormErrors}
        isLater={isSubmitLater}
      />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: BASE / 2 },
})
