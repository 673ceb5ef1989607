import { idle, reducer } from './reducer.ts'

export const askListingInformationScreen = reducer(idle, () => [])
