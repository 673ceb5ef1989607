import { useEffect, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet } from 'react-native'
import { useDispatch } from 'react-redux'
import { SearchBox } from '../../components/discovery/SearchBox.tsx'
import { moderatorName } from '../../components/live/moderatorName.ts'
import { Button } from '../../components/ui/Button.tsx'
import { useQuestionOnLeaving } from '../../components/ui/form/useQuestionOnLeaving.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ListHeading } from '../../components/ui/lists/ListHeading.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { SaveFailed } from '../../components/ui/SaveFailed.tsx'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { type ModeratorChange, withDecision, withModerators } from '../../domain/live/moderators.ts'
import type { LiveModerator, LiveModerators } from '../../domain/records/showData.ts'
import { t } from '../../i18n/t.ts'
import { findPeople } from '../../store/discovery/people.ts'
import { updateLiveModerators } from '../../store/live/session.ts'
import { FoundPeople } from './FoundPeople.tsx'
import { ModeratorRow } from './ModeratorRow.tsx'

interface Props {
  liveId: string
  /** Those of now: the host's other devices and the open room change them, too. */
  present?: LiveModerators
}

/** Whoever has chosen nobody yet came anew: what an earlier visit has sent does not close the page. */
const nothing: ModeratorChange = {}

export const ModeratorsForm = ({ liveId, present }: Props) => {
  const dispatch = useDispatch()
  const [text, setText] = useState('')
  const [change, setChange] = useState<ModeratorChange>(nothing)
  const form = ['SelectLiveModerators', { liveId }] as const
  const { send, isLoading, isSent, error } = useSave(form, change, () => change !== nothing && leave())
  const chosen = withModerators(present, change)
  // A check beside somebody looks as if they were named already.
  const isChanged = change.added?.some(({ id }) => !present?.[id]) || change.removed?.some(id => present?.[id])
  const save = () => (change === nothing ? leave() : send(updateLiveModerators(liveId, change, form)))
  useQuestionOnLeaving(!isSent && isChanged === true, {
    title: t('screen:form:DoYouWantToSaveYourEdits'),
    message: t('screen:form:DoYouWantToSaveYourEditsWarning'),
    other: { text: t('screen:form:Save'), onPress: save },
  })

  const typed = text.trim()
  const search = (next: string) => {
    setText(next)
    dispatch(findPeople(next.trim()))
  }
  useEffect(() => () => void dispatch(findPeople('')), [dispatch])

  const choose = (one: LiveModerator) => {
    const decide = (isWanted: boolean) => setChange(before => withDecision(before, one, isWanted))
    if (!chosen[one.id]) return decide(true)
    askFirst({ title: t('screen:live:ConfirmRemoveModerator', { username: moderatorName(one) }) }, () => decide(false))
  }
  const renderRow = (one: LiveModerator) => (
    <ModeratorRow key={one.id} moderator={one} isChosen={!!chosen[one.id]} onPress={() => choose(one)} />
  )
  const moderators = Object.values(chosen).flatMap(one => one ?? [])

  return (
    <ScreenFrame
      fixed
      isBelowHeader
      hasFooterLine
      footer={
        <>
          <SaveFailed error={error} />
          <Button title={t('screen:form:Validate')} loading={isLoading} onPress={save} />
        </>
      }
    >
      <SearchBox
        placeholder={t('screen:user:SearchPlaceholder')}
        search={text}
        setSearch={search}
        handleSearchSubmit={Keyboard.dismiss}
        handleGoBack={leave}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={Keyboard.dismiss}
        contentContainerStyle={styles.content}
      >
        {/* Whom one adds stays where they were found: nothing moves under the finger. */}
        {typed ? (
          <FoundPeople text={typed} renderRow={renderRow} />
        ) : moderators.length > 0 ? (
          <>
            <ListHeading>{t('screen:live:SelectedModerators').toUpperCase()}</ListHeading>
            {moderators.map(renderRow)}
          </>
        ) : (
          <EmptyState
            isPage
            icon={{ family: 'Feather', name: 'shield' }}
            title={t('screen:live:AddModerators')}
            text={t('screen:live:ModeratorsExplained')}
          />
        )}
      </ScrollView>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
