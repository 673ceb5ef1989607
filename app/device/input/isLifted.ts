import { createContext } from 'react'

/** Whether something around already keeps clear of the keyboard. */
export const IsLifted = createContext(false)
