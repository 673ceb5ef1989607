import { idle, reducer, type Operation } from './reducer.ts'

export interface TextPageState extends Operation {
  readonly title: string | null
  readonly content: string | null
}

export const termsOfServicesScreen = reducer<TextPageState>({ ...idle, title: null, content: null }, () => [])
