import { FlashList } from '@shopify/flash-list'
import { useCallback } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { useFees } from '../../components/listings/useBuyerPrice.ts'
import { Button } from '../../components/ui/Button.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { useNews } from '../../components/ui/hooks/useNews.ts'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { useNewsAtStart } from '../../components/ui/lists/useNewsAtStart.ts'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentSoctk } from '../../store/listings/listingSelectors.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchQuickListings, selectShownInvoices } from '../../store/selling/invoices.ts'
import { selectBookingsBadge } from '../../store/users/currentUserSelectors.ts'
import { QuickInvoiceRow } from './QuickInvoiceRow.tsx'
import { QuickInvoiceSkeleton } from './QuickInvoiceSkeleton.tsx'
import { useShareAll } from './useShareAll.ts'

interface Props {
  route: { params?: RouteParams['MyQuickListings'] }
}

/** The seller's invoices; right after a batch was billed, those of the batch. */
export const QuickInvoiceListContainer = ({ route: { params } }: Props) => {
  const { recentListingsIds, cantGoBack = false } = params ?? {}
  useFees()
  const dispatch = useDispatch()
  const list = useSelector(({ quickListings }) => quickListings)
  const ids = useSelector(selectShownInvoices(recentListingsIds), shallowEqual)
  const toPay = useSelector(state => ids.filter(id => selectCurrentSoctk(id)(state)), shallowEqual)
  const { isSharing, shareAll } = useShareAll(toPay)
  const read = useCallback(() => void dispatch(fetchQuickListings()), [dispatch])
  useFresh(read, { every: 60_000, hasFailed: list.error !== null })
  useNews(selectBookingsBadge, read)
  const { key, onLoad } = useListKey(ids)
  const news = useNewsAtStart()

  return (
    <ScreenFrame
      fixed
      back={!cantGoBack}
      title={t('screen:myQuickListings:Title')}
      hasFooterLine
      footer={
        ids.length > 0 && (
          <Button
            title={t('screen:myQuickListings:ShareAll')}
            loading={isSharing}
            disabled={toPay.length === 0}
            onPress={shareAll}
          />
        )
      }
    >
      <ListStates
        state={steadyListStateOf(list, ids.length)}
        SkeletonRow={QuickInvoiceSkeleton}
        skeletonRows={5}
        empty={
          <EmptyState
            icon={{ family: 'Feather', name: 'file-text' }}
            title={t('screen:myQuickListings:NoInvoices')}
            button={{ title: t('screen:myQuickListings:CreateInvoice'), onPress: () => navigate('QuickPay') }}
          />
        }
        reload={read}
        loadMore={() => dispatch(fetchQuickListings({}))}
      >
        {around => (
          <FlashList
            key={key}
            onLoad={onLoad}
            data={ids}
            extraData={isSharing}
            keyExtractor={id => id}
            renderItem={({ item }) => <QuickInvoiceRow id={item} isBusy={isSharing} />}
            CellRendererComponent={Cell}
            {...news}
            {...around}
          />
        )}
      </ListStates>
    </ScreenFrame>
  )
}
