import { EarlyAccessCard } from './EarlyAccessCard.tsx'
import { HeroCards } from './HeroCards.tsx'
import { HeroSkeleton } from './HeroSkeleton.tsx'
import { ShowsFailed } from './ShowsFailed.tsx'
import { useHeroes } from './useHeroes.ts'
import { useIsRowKnown } from './useIsRowKnown.ts'

/** The shows that matter most, or what takes their place. */
export const HeroLivesCarousel = () => {
  const heroes = useHeroes()
  const isRowKnown = useIsRowKnown()
  if (!isRowKnown) return <HeroSkeleton />
  switch (heroes.are) {
    case 'there':
      return <HeroCards shows={heroes.shows} />
    case 'awaited':
      return <HeroSkeleton />
    case 'failed':
      return <ShowsFailed />
    case 'none':
      return <EarlyAccessCard />
  }
}
