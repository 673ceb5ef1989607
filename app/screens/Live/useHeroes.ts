import { useMemo } from 'react'
import { useLiveShows } from '../../components/live/cards/useLiveShows.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsRead } from '../../store/live/showLists.ts'
import { heroShows } from './heroShows.ts'

/** What stands first on the page. Nobody is told that there is nothing because it could not be read. */
export function useHeroes() {
  const heroes = useLiveShows('heroLives')
  const onAir = useLiveShows('trendingLives')
  const replaysLives = useLiveShows('replaysLives')
  const shows = useMemo(() => heroShows({ heroes, onAir, replaysLives }), [heroes, onAir, replaysLives])
  const read = [useSelector(selectShowsRead('heroLives')), useSelector(selectShowsRead('replaysLives'))] as const

  if (read[0] === 'awaited') return { are: 'awaited' } as const
  if (shows.length > 0) return { are: 'there', shows } as const
  if (read.includes('failed')) return { are: 'failed' } as const
  return { are: read[1] === 'awaited' ? 'awaited' : 'none' } as const
}
