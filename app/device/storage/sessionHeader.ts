/** The header that carries the session to our own backend. */
export const sessionHeader = 'Cookie'
