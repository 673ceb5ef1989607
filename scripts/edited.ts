/** For the files of the phone projects, which come from elsewhere: what is not found must not go unnoticed. */
const replace = (text: string, [from, to]: readonly [from: string, to: string]) => {
  if (!text.includes(from)) throw new Error(`The phone project has changed: "${from}" is not in it`)
  return text.replace(from, to)
}

interface Mod {
  readonly modResults: { readonly contents: string }
}

/** The same file with some of its words replaced, one after the other. */
export const edited = <Of extends Mod>(mod: Of, ...edits: readonly (readonly [from: string, to: string])[]): Of => ({
  ...mod,
  modResults: { ...mod.modResults, contents: edits.reduce(replace, mod.modResults.contents) },
})
