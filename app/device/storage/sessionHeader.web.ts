/** Scripts of a page may not write `Cookie`; the local services read this one instead. */
export const sessionHeader = 'X-Session-Cookie'
