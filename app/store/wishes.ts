/**
 * What a person asked for by a heart or a follow button and what is not saved yet, by id: it is shown at once, and the
 * newest wish counts. A press says what it wants, so that a late record never turns it into its opposite.
 */
export type Wishes = Readonly<Record<string, boolean>>

export const withWish = (wishes: Wishes, id: string, isWished: boolean): Wishes => ({ ...wishes, [id]: isWished })

/** Once it is fulfilled or refused; a newer one that took its place stays. */
export const withoutWish = (wishes: Wishes, id: string, isWished: boolean): Wishes =>
  wishes[id] === isWished ? Object.fromEntries(Object.entries(wishes).filter(([other]) => other !== id)) : wishes
