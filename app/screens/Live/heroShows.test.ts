import { expect, test } from 'vitest'
import type { LiveShow } from '../../store/live/shows.ts'
import { heroShows } from './heroShows.ts'

const show = (id: string, values: Partial<LiveShow> = {}) =>
  ({ id, isLive: false, liveReplayUrls: ['film'], ...values }) as LiveShow

test('shows on air and to come stand before the two newest replays, none of them twice', () => {
  const heroes = [
    show('on air', { isLive: true }),
    show('coming'),
    show('never began', { isPastAndNeverStarted: true }),
    show('just ended', { isFinished: true }),
    show('closed', { isClosed: true }),
    show('again on air'),
  ]
  const onAir = [show('on air', { isLive: true }), show('begun late', { isLive: true }), show('silent')]
  const replaysLives = [
    show('again on air'),
    show('without films', { liveReplayUrls: [] }),
    show('newest'),
    show('older'),
  ]
  expect(heroShows({ heroes, onAir, replaysLives }).map(({ id }) => id)).toEqual([
    'on air',
    'begun late',
    'coming',
    'again on air',
    'newest',
  ])
})
