import { idle, reducer } from './reducer.ts'
import type { TextPageState } from './termsOfServices.ts'

export const privacyPolicyScreen = reducer<TextPageState>({ ...idle, title: null, content: null }, () => [])
