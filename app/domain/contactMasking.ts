/** Stands in sent texts where somebody gave away how to reach them outside of the app. */
const mask = '_contact_mask_'

export const replaceTextMask = (text: string, replacement: string) => text.replaceAll(mask, `[${replacement}]`)
