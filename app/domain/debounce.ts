/** Runs `work` with the newest arguments, once no further call has come for so many milliseconds. */
export const debounce = <Given extends readonly unknown[]>(ms: number, work: (...given: Given) => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...given: Given) => {
    clearTimeout(timer)
    timer = setTimeout(() => work(...given), ms)
  }
}
