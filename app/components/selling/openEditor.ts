import { nanoid } from '@reduxjs/toolkit'
import type { RouteParams } from '../../navigation/routes.ts'
import { push } from '../../navigation/service.ts'

type EditorParams = Omit<NonNullable<RouteParams['EditListingOnlyStep']>, 'formId'>

/** Lists a plant, or changes one, over whatever lies open: each time in a form of its own. */
export const openEditor = (params: EditorParams = {}) => push('EditListingOnlyStep', params, { formId: nanoid() })
