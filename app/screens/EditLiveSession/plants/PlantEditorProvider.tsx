import { nanoid } from '@reduxjs/toolkit'
import { createContext, use, useState } from 'react'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { allListingsTab, auctionsSubTab, salesSubTab, useStoreTabs } from '../../../components/live/store/storeTabs.ts'
import { useSteady } from '../../../components/ui/hooks/useSteady.ts'
import type { Entered } from '../../../domain/formValues.ts'
import { choicesOf, isBegun, newPlant, type PlantFormValues, withFirstPhoto } from '../../../domain/live/plantForm.ts'
import { titleOf } from '../../../domain/live/plantValues.ts'
import type { NewPhoto } from '../../../domain/photoSet.ts'
import { useStore } from '../../../store/hooks.ts'
import type { PlantRoute } from '../../../store/live/plantForms.ts'
import { formTyped, selectTyped } from '../../../store/typed.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useHostPaymentSettings } from '../HostPaymentSettingsProvider.tsx'
import type { Sent } from './SentPlant.tsx'

function useEditor() {
  const { liveId } = useOpenShow()
  const { withSettingsCheck } = useHostPaymentSettings()
  const { dispatch, getState } = useStore()
  const tabs = useStoreTabs()
  const [route, setRoute] = useState<PlantRoute>()
  const [isOpen, setIsOpen] = useState(false)
  const [last, setLast] = useState<PlantFormValues>(newPlant)
  const [sent, setSent] = useState<Sent>()

  const keep = (form: PlantRoute, entered?: Entered) =>
    dispatch(formTyped(selectCurrentUserId(getState()), form, entered))
  const open = (form: PlantRoute, after?: Sent) => {
    setRoute(form)
    setSent(after)
    setIsOpen(true)
  }
  const begin = (choices: PlantFormValues, { photo, after }: { photo?: NewPhoto; after?: Sent } = {}) => {
    const form = ['EditLiveSession', { liveId, formId: nanoid() }] as const
    keep(form, photo ? withFirstPhoto(choicesOf(choices), photo) : choicesOf(choices))
    open(form, after)
  }
  const type = tabs.currentSubTab === auctionsSubTab ? 'auction' : 'sell'

  return {
    tabs,
    /** The form that is open, or was open last. */
    route,
    isOpen,
    /** The plant before it, which "Save & Next" has sent. */
    sent,
    add: useSteady(() => withSettingsCheck(() => begin({ ...last, type }))),
    /** The photo first: its button has asked for the settings. */
    addPhoto: useSteady((photo: NewPhoto) => begin({ ...last, type }, { photo })),
    edit: useSteady((form: PlantRoute) => open(form)),
    /** Goes on with one that is not saved yet. */
    goOn: useSteady((form: PlantRoute) => withSettingsCheck(() => open(form))),
    /** What was begun of a new plant stays in its row; an edit is given up. */
    close: useSteady(() => {
      setIsOpen(false)
      if (!route) return
      const entered = selectTyped(route)(getState())
      if (entered && (route[1].isEdit || !isBegun(entered))) keep(route)
    }),
    /** Its row says what becomes of it, and another plant may begin at once. */
    leave: useSteady((values: PlantFormValues, isNext = false) => {
      setIsOpen(false)
      setLast(values)
      tabs.handleChangeTab(allListingsTab)
      tabs.handleChangeSubTab(values.type === 'auction' ? auctionsSubTab : salesSubTab)
      const after = route && { route, title: titleOf(values.label) }
      if (isNext) withSettingsCheck(() => begin(values, { after }))
    }),
  }
}

const Editor = createContext<ReturnType<typeof useEditor> | undefined>(undefined)

/** The form for the plants of a show, and the tabs under which these stand. */
export function usePlantEditor() {
  const editor = use(Editor)
  if (!editor) throw new Error('No plants are prepared here.')
  return editor
}

export const PlantEditorProvider = ({ children }: { children: React.ReactNode }) => (
  <Editor value={useEditor()}>{children}</Editor>
)
