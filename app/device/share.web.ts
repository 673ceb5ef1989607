/** Browsers of computers have no share sheet: there the link is copied. */
export async function share(link: string, _intro?: string): Promise<boolean> {
  if (typeof navigator.share === 'function') {
    await navigator.share({ url: link })
    return false
  }
  await navigator.clipboard.writeText(link)
  return true
}
