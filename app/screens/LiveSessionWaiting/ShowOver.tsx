import { LiveReplayPlayer } from '../../components/live/cards/LiveReplayPlayer.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { OtherLives } from './OtherLives.tsx'
import { ShowBlock } from './ShowBlock.tsx'
import { ShowOrders } from './ShowOrders.tsx'
import { ShowPage } from './ShowPage.tsx'
import { ShowSummary } from './ShowSummary.tsx'
import { useShow } from './useShow.ts'

/** Thanks for a show that has ended, and what else there is to watch. */
export const ShowOver = ({ liveId }: { liveId: string }) => {
  const page = useShow(liveId)
  const isOwn = useSelector(selectCurrentUserId) === page.show?.authorId
  return (
    <ShowPage covered={0}>
      <ShowBlock
        {...page}
        title={
          <>
            <AppText semiBold center role="heading" aria-level={1} size={22}>
              {t('screen:live:LiveFinishedTitle')}
            </AppText>
            {!isOwn && (
              <AppText center size={18}>
                {t('screen:live:LiveFinishedThanks')}
              </AppText>
            )}
          </>
        }
      >
        {show => (
          <>
            <ShowSummary isPart show={show} coverHeight={140} />
            <LiveReplayPlayer show={show} />
            <ShowOrders liveId={liveId} isOwn={isOwn} />
          </>
        )}
      </ShowBlock>
      <OtherLives liveId={liveId} most={6} isFailureTold={page.hasFailed} />
    </ShowPage>
  )
}
