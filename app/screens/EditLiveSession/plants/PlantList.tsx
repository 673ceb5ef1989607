import type { ListRenderItemInfo } from '@shopify/flash-list'
import equal from 'fast-deep-equal'
import { useMemo } from 'react'
import { StoreList } from '../../../components/live/store/StoreList.tsx'
import { allListingsTab } from '../../../components/live/store/storeTabs.ts'
import { useStore } from '../../../components/live/store/useStore.ts'
import { EmptyState } from '../../../components/ui/page/EmptyState.tsx'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { type PlantRoute, selectUnsavedPlants } from '../../../store/live/plantForms.ts'
import { usePlantEditor } from './PlantEditorProvider.tsx'
import { PlantRow } from './PlantRow.tsx'
import { UnsavedPlantRow } from './UnsavedPlantRow.tsx'

interface Props {
  liveId: string
  /** The page above the plants, which scrolls away with them. */
  header: React.ReactNode
}

const noPlants = <EmptyState title={t('screen:live:NoPlants')} text={t('screen:live:NoPlantsYet')} />

type Forms = ReadonlyMap<string, PlantRoute>
// Outside of the component: a list draws its rows again when this function changes.
const renderRow = ({ item, extraData }: ListRenderItemInfo<string>) => {
  const form = (extraData as Forms).get(item)
  return form ? <UnsavedPlantRow form={form} /> : <PlantRow listingId={item} />
}

/** The plants of a show for its host, those that are not saved yet on top. */
export const PlantList = ({ liveId, header }: Props) => {
  const { tabs } = usePlantEditor()
  const { plants, state, reload } = useStore(liveId, tabs)
  const forms = useUnsaved(liveId)
  const rows = useMemo(() => [...forms.keys(), ...plants], [forms, plants])
  return (
    <StoreList
      rows={rows}
      state={state.shows === 'empty' && forms.size > 0 ? { shows: 'rows', end: 'end' } : state}
      reload={reload}
      header={header}
      empty={tabs.currentTab === allListingsTab ? noPlants : undefined}
      bottom={roomForButtons}
      renderItem={renderRow}
      extraData={forms}
    />
  )
}

/** By the ids of their forms. What somebody types in the open one is to be seen there. */
function useUnsaved(liveId: string): Forms {
  const { route, isOpen } = usePlantEditor()
  const inRoom = useSelector(selectUnsavedPlants(liveId, 'LiveSession'), equal)
  const here = useSelector(selectUnsavedPlants(liveId, 'EditLiveSession'), equal)
  const openId = isOpen ? route?.[1].formId : undefined
  return useMemo(() => {
    const all = [...inRoom, ...here].toReversed().filter(([, { formId }]) => formId !== openId)
    return new Map(all.map(form => [form[1].formId, form]))
  }, [inRoom, here, openId])
}

/** For the last row not to lie under them. */
const roomForButtons = 100
