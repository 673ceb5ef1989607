/** The greens of the logo, from dark to light. */
export const greens = { deep: '#416443', mid: '#68936b', soft: '#8cb18e', pale: '#d9e9cf' } as const
