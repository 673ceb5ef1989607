/*
 * Turns a choice made in a person's menu into the call that carries it out. The hook gathers the
 * calls from the live, chat and menu hooks into one table and returns a function that looks the
 * choice up there. A profile is opened at once and pinning runs without a question, while the
 * other choices wait for askFirst and a fresh check of rights. A call that resolves to false ends
 * in an alert about the network.
 */
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useChat } from '../../../components/live/channel/useMessages.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { askFirst } from '../../../components/ui/sheets/askFirst.ts'
import { showAlert } from '../../../device/alert'
import type { PersonChoice } from '../../../domain/live/personChoices.ts'
import { t } from '../../../i18n/t.ts'
import { push } from '../../../navigation/service.ts'
import { useStore } from '../../../store/hooks.ts'
import { selectIsModerator } from '../../../store/live/showSelectors.ts'

interface Person {
  readonly userId: string
  readonly username?: string
  readonly picture?: string
}

/** Does what was chosen in the menu on a person. */
export function useDecisions({ userId, username, picture }: Person) {
  const live = useLive()
  const { pinMessage } = useChat()
  const { userMenuModalMessage: line, closeUserMenuModal } = useUserMenu()
  const { isHost } = useOpenShow()
  // The store itself is kept, not a selected value, so that the check after the question reads the
  // moderators of that moment and not those of the render.
  const { getState } = useStore()
  // With no message in the menu this gives undefined, which is not false, so no alert follows.
  const pin = () => (line === undefined ? undefined : pinMessage(line))

  /** What is saved reaches the others in any case; the rest tells whether it went out. */
  const decisions: Readonly<Record<Exclude<PersonChoice, 'viewProfile'>, () => Promise<boolean> | undefined>> = {
    endVideo: () => live.kickGuestOnLiveStream(userId),
    invite: () => live.inviteUser(userId),
    // The void drops the result: decide sees undefined and raises no alert for this choice.
    addModerator: () => void live.addUserModerator({ userId, displayName: username, avatarUrl: picture }),
    removeModerator: () => void live.rmUserModerator(userId),
    unpin: pin,
    pin,
    block: () => void live.blockUser(userId),
    // One call serves both directions, so unmute and mute share it.
    unmute: () => void live.muteUser(userId),
    mute: () => void live.muteUser(userId),
  }

  return async (choice: PersonChoice) => {
    if (choice === 'viewProfile') return push('ProfileModal', { userId })
    const decide = async () => {
      closeUserMenuModal()
      if (choice === 'invite' || choice === 'endVideo') live.closeVideoActionsModal()
      if ((await decisions[choice]()) === false)
        showAlert({ title: t('screen:user:NetworkLost'), buttons: [{ text: t('screen:form:Ok') }] })
    }
    if (choice === 'pin' || choice === 'unpin') return decide()
    askFirst({ title: t('screen:booking:ConfirmAction'), isFinal: choice === 'block' }, () => {
      // The host may have taken that away while the question was open.
      if (isHost || selectIsModerator(live.liveId)(getState())) void decide()
    })
  }
}
