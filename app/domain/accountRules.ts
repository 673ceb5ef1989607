export const PASSWORD_MIN_LENGTH = 8
export const PASSWORD_MAX_LENGTH = 256

/** The message of the error that a username ends in which somebody else has. */
export const USERNAME_INVALID = 'USERNAME_INVALID'

/** 3 to 20 letters, digits, "_", "." and "-", with a letter or digit at the end. */
export const isUsername = (text?: string | null) => /^[\w.-]{2,19}[A-Za-z0-9]$/.test(text ?? '')
