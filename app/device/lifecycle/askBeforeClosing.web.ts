/** Has the browser ask before it closes the page or loads it anew, until the function is called that this gives. */
export function askBeforeClosing() {
  const ask = (event: BeforeUnloadEvent) => event.preventDefault()
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}
