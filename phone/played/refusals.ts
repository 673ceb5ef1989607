import { fits, type Shape } from '../declared/shape.ts'

const shown = (value: unknown) => {
  try {
    return String(JSON.stringify(value)).slice(0, 160)
  } catch {
    return String(value)
  }
}

/** What a phone would refuse about a call; `needed` arguments at least. */
export function refusals(name: string, takes: readonly Shape[], needed: number, given: readonly unknown[]): string[] {
  const wrongNumber = given.length < needed || given.length > takes.length
  return [
    ...(wrongNumber ? [`${name} takes ${takes.length} arguments and got ${given.length}: ${shown(given)}`] : []),
    ...given.flatMap((value, place) => {
      const shape = takes[place]
      return shape && !fits(shape, value) ? [`${name}: argument ${place + 1} is no ${shape.is}: ${shown(value)}`] : []
    }),
  ]
}
