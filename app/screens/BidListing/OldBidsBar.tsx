import { FailureBar } from '../../components/FailureBar.tsx'
import { giveChance } from '../../device/nextChance'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

/** The amounts on the page may be old: others bid meanwhile. It stands below the field, which must not move away. */
export const OldBidsBar = ({ listingId }: { listingId: string }) => {
  const hasFailed = useSelector(state => Boolean(state.listingScreen.reads[listingId]?.error))
  return hasFailed && <FailureBar text={t('screen:listing:BidsNotLoaded')} tryAgain={giveChance} />
}
