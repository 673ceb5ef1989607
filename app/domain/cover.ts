/** A picture as the content service names it: null where the editors chose none. */
export interface Cover {
  readonly data?: { readonly attributes?: { readonly url?: string | null } | null } | null
}

export const coverUrl = (cover?: Cover | null) => cover?.data?.attributes?.url ?? undefined
