/** For the files of the phone projects, which come from elsewhere: what is not found must not go unnoticed. */
export const replace = (text: string, from: string, to: string) => {
  if (!text.includes(from)) throw new Error(`The phone project has changed: "${from}" is not in it`)
  return text.replace(from, to)
}
