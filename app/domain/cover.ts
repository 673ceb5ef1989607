/** A picture as the content service names it; without data the editors chose none. */
export interface Cover {
  readonly data?: { readonly attributes?: { readonly url?: string } }
}

export const coverUrl = (cover?: Cover) => cover?.data?.attributes?.url
