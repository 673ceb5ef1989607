import { nanoid } from '@reduxjs/toolkit'
import type { RouteParams } from '../../navigation/routes.ts'
import { push } from '../../navigation/service.ts'

type Wish = Omit<NonNullable<RouteParams['EditListingOnlyStep']>, 'formId'>

/** Lists a plant, or changes one, over whatever lies open: each time in a form of its own. */
export const openEditor = (wish: Wish = {}) => push('EditListingOnlyStep', wish, { formId: nanoid() })
