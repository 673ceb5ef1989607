import { AppText } from '../../components/ui/text/AppText.tsx'
import { IntlBadge } from '../../components/users/IntlBadge.tsx'
import { StarterBadge } from '../../components/users/StarterBadge.tsx'
import { VerifiedBadge } from '../../components/users/VerifiedBadge.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorInfo, selectTitle } from '../../store/listings/listingSelectors.ts'

/** The last word, with a sign or so that many titles end in; of one that fills a line, its end. */
const lastWord = /\S{1,14}(\s\S{1,4})?$/u

/** The name of a plant, and what is known of its seller. */
export const ListingTitle = ({ listingId }: { listingId: string }) => {
  const title = useSelector(selectTitle(listingId)) ?? ''
  const { isVerified, isIntl, isStarter } = useSelector(selectAuthorInfo(listingId))
  const [end = ''] = lastWord.exec(title) ?? []
  return (
    <AppText h3 bold role="heading" aria-level={1}>
      {title.slice(0, title.length - end.length)}
      {/* In one line, so that no badge stands in the next by itself; phones need the unbroken blank for that. */}
      <AppText h3 bold numberOfLines={1}>
        {end}
        {'\u00a0'}
        {isVerified && <VerifiedBadge size={24} />}
        {isIntl && <IntlBadge size={24} />}
        {isStarter && <StarterBadge />}
      </AppText>
    </AppText>
  )
}
