/** Browsers of computers have no share sheet: there it is copied. */
async function hand(data: ShareData, text: string): Promise<boolean> {
  if (typeof navigator.share === 'function') {
    await navigator.share(data)
    return false
  }
  await navigator.clipboard.writeText(text)
  return true
}

export const share = (link: string, _intro?: string) => hand({ url: link }, link)
export const shareText = (text: string) => hand({ text }, text)
