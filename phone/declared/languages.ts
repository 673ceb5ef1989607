import type { Platform } from '../../scripts/build.ts'
import { type Shape, something } from './shape.ts'

/** How one writes Expo's modules in the language of a platform. */
export interface Language {
  readonly files: string
  /** What stands between the name of a function and its work, with the parameters as a group. */
  readonly head: RegExp
  readonly simple: Readonly<Record<string, Shape>>
}

const text: Shape = { is: 'text' }
const number: Shape = { is: 'number' }
const yesOrNo: Shape = { is: 'yes or no' }
const simple = { String: text, Int: number, Float: number, Double: number, Any: something }

export const languages: Readonly<Record<Platform, Language>> = {
  // { name: String, promise: Promise ->
  android: {
    files: 'android/src/main/**/*.kt',
    head: /^\)?[\s,]*(?:Coroutine\s*)?\{(?:(?<typed>[^{}]*?)->)?/,
    simple: { ...simple, Boolean: yesOrNo, Long: number },
  },
  // { (name: String, promise: Promise) -> Bool in
  ios: {
    files: 'ios/**/*.swift',
    head: /^\)?[\s,]*\{(?:\s*(?:\[[^\]]*\]\s*)?(?:\((?<typed>(?:[^()]|\([^()]*\))*)\)[^{}\n]*?|(?<plain>\w+(?:\s*,\s*\w+)*)\s*(?:->[^{}\n]*?)?)\bin\b)?/,
    simple: { ...simple, Bool: yesOrNo },
  },
}
