/** With a capital at its beginning; the rest stays as it was typed. */
export const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** The display label of a stored key; keys of one or two letters have none. */
export const formatLabel = (key?: string | null) => {
  const label = (key ?? '').replaceAll('/', '-').trim()
  return label.length > 2 ? capitalise(label.toLowerCase()) : ''
}

/** Many titles end in a small plant, which looks lost on a line of its own. */
export const boundEnd = (title = '') => title.replace(/ (\S{1,2})$/, '\u00a0$1')

/** A long name in ten characters. */
export const truncate = (text: string) => (text.length > 15 ? `${text.slice(0, 7)}...` : text)

/** Finds a web address anywhere in a text. */
export const urlExp = /https?:\/\/[-\w@:%.+~#=]{1,256}\.[A-Za-z\d()]{1,6}\b/
