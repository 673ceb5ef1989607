/** As one types it: in any case, and without the accents that few keyboards have. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()

/** The items whose text has in it what was typed; one without a text is never found. */
export const containing = <Item>(items: readonly Item[], textOf: (item: Item) => string | undefined, typed: string) => {
  const sought = plain(typed.trim())
  return items.filter(item => {
    const text = textOf(item)
    return text && plain(text).includes(sought)
  })
}
