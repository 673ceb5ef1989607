import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { ListingRow } from './ListingRow.tsx'
import { ListingTile } from './ListingTile.tsx'
import { SellerListingsPreview } from './SellerListingsPreview.tsx'

interface Props {
  userId: string
  /** The seller's username, for the heading. */
  firstName?: string
  /** On the page of this plant: a row of the seller's others. Without it: the preview on the seller's own page. */
  besideListing?: string
}

const numberShown = 4

export const SellerOtherListings = ({ userId, firstName, besideListing }: Props) => {
  const listed = useSelector(state => state.user.pages[userId]?.listingsToView)
  const isLost = useSelector(state => Boolean(state.user.errorsOfUsers[userId]))
  const ids = listed?.filter(id => id !== besideListing).slice(0, numberShown)
  if (ids ? ids.length === 0 : isLost) return null
  if (!besideListing) return ids && <SellerListingsPreview userId={userId} ids={ids} />
  return (
    <ListingRow title={firstName ? t('screen:user:ListingsAlsoSells', { name: firstName }) : ''} ids={ids}>
      {id => <ListingTile key={id} id={id} layout={ids?.length === 1 ? 'large' : 'carousel'} params={nested} />}
    </ListingRow>
  )
}

const nested = { isNested: true }
