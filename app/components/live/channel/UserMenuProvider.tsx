import { createContext, type ReactNode, use, useState } from 'react'
import type { ShownLine } from '../../../domain/live/chatLines.ts'
import type { LiveGuest, LivePresenceEntry } from '../../../domain/live/events.ts'
import type { UNPIN_MESSAGE } from './useMessages.ts'
import { useSheet } from './useSheet.ts'

interface Opened {
  readonly userMenuModalUserId?: string
  /** What the menu was opened on. */
  readonly userMenuModalData?: ShownLine | LivePresenceEntry | LiveGuest
  /** The line that it can pin, or take down. */
  readonly userMenuModalMessage?: ShownLine | typeof UNPIN_MESSAGE
}
type Data = Opened['userMenuModalData']
type Message = Opened['userMenuModalMessage']

/** The menu on one person in the room. */
const useMenu = () => {
  const { userMenuModal, openUserMenuModal, closeUserMenuModal } = useSheet('userMenu')
  const [opened, setOpened] = useState<Opened>({})
  return {
    ...opened,
    userMenuModal,
    closeUserMenuModal,
    openUserMenuModal: (userId: string, data?: Data, message?: Message) => {
      setOpened({ userMenuModalUserId: userId, userMenuModalData: data, userMenuModalMessage: message })
      openUserMenuModal()
    },
  }
}

const UserMenuContext = createContext<ReturnType<typeof useMenu>>({
  userMenuModal: false,
  openUserMenuModal: () => {},
  closeUserMenuModal: () => {},
})
export const useUserMenu = () => use(UserMenuContext)

/** A menu of its own for whatever lies inside. */
export const UserMenuProvider = ({ children }: { children: ReactNode }) => (
  <UserMenuContext value={useMenu()}>{children}</UserMenuContext>
)
