import { idle, reducer } from './reducer.ts'

export const addReviewsScreen = reducer(idle, () => [])
