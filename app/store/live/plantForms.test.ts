import { expect, test } from 'vitest'
import { choicesOf, newPlant } from '../../domain/live/plantForm.ts'
import { updateRecords } from '../entities.ts'
import { createAppStore } from '../store.ts'
import { formTyped } from '../typed.ts'
import { type PlantRoute, selectUnsavedPlants } from './plantForms.ts'

test('a form that was open and empty when the app ended is no plant that waits for its host', () => {
  const { dispatch, getState } = createAppStore([], {}, () => {})
  dispatch(updateRecords({ myUser: () => ({ id: 'holly' }) as never }))
  const form = (formId: string): PlantRoute => ['EditLiveSession', { liveId: 'show', formId }]
  dispatch(formTyped('holly', form('empty'), choicesOf(newPlant)))
  dispatch(formTyped('holly', form('begun'), { values: { label: 'Hoya' }, touched: ['label'] }))
  expect(selectUnsavedPlants('show', 'EditLiveSession')(getState())).toEqual([form('begun')])
})
