/** What titles of plants end with. */
export const plantMark = ' 🌱'
/** It never stands alone in a line. */
export const tiedMark = '\u00a0🌱'

export const tiedTitle = (title = '') =>
  title.endsWith(plantMark) ? title.slice(0, -plantMark.length) + tiedMark : title
