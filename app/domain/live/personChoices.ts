interface Standing {
  /** Of whoever looks. */
  readonly isHost: boolean
  readonly isModerator: boolean
  /** The menu was opened on a line of the chat, or on the pinned one. */
  readonly line?: 'free' | 'pinned'
  /** The person is the host, or whoever looks. */
  readonly isProtected: boolean
  readonly isGuest: boolean
  readonly isTheirModerator: boolean
  readonly isMuted: boolean
}

export type PersonChoice =
  | 'viewProfile'
  | 'endVideo'
  | 'invite'
  | 'addModerator'
  | 'removeModerator'
  | 'unpin'
  | 'pin'
  | 'block'
  | 'unmute'
  | 'mute'

/** What can be done about somebody in the room of a live show, in the order in which a menu offers it. */
export function personChoices({ isHost, isModerator, line, ...person }: Standing): readonly PersonChoice[] {
  const choices: PersonChoice[] = ['viewProfile']
  if (isHost && !person.isProtected) {
    choices.push(person.isGuest ? 'endVideo' : 'invite')
    choices.push(person.isTheirModerator ? 'removeModerator' : 'addModerator')
  }
  if (!isHost && !isModerator) return choices
  if (line) choices.push(line === 'pinned' ? 'unpin' : 'pin')
  if (!person.isProtected) choices.push('block', person.isMuted ? 'unmute' : 'mute')
  return choices
}
