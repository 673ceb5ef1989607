import { expect, test } from 'vitest'
import { personChoices } from './personChoices.ts'

const viewer = {
  isHost: false,
  isModerator: false,
  isProtected: false,
  isGuest: false,
  isTheirModerator: false,
  isMuted: false,
}

test.each([
  ['a viewer', { line: 'free' }, ['viewProfile']],
  ['a moderator', { isModerator: true }, ['viewProfile', 'block', 'mute']],
  [
    'a moderator of a muted line',
    { isModerator: true, isMuted: true, line: 'free' },
    ['viewProfile', 'pin', 'block', 'unmute'],
  ],
  ['a host', { isHost: true, line: 'pinned' }, ['viewProfile', 'invite', 'addModerator', 'unpin', 'block', 'mute']],
  [
    'a host of a guest who moderates',
    { isHost: true, isGuest: true, isTheirModerator: true },
    ['viewProfile', 'endVideo', 'removeModerator', 'block', 'mute'],
  ],
  ['a host of a line of their own', { isHost: true, isProtected: true, line: 'free' }, ['viewProfile', 'pin']],
] as const)('what the menu on a person offers to %s', (_, standing, choices) => {
  expect(personChoices({ ...viewer, ...standing })).toEqual(choices)
})
