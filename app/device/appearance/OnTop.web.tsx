import { createPortal } from 'react-dom'

/** Draws something beside the app, so that it can lie over its sheets. */
export const OnTop = ({ children }: { children: React.ReactNode }) => createPortal(children, document.body)
