import { FlashList } from '@shopify/flash-list'
import { useCallback } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { Button } from '../../components/Button.tsx'
import { Cell } from '../../components/Cell.tsx'
import { EmptyState } from '../../components/EmptyState.tsx'
import { ListStates } from '../../components/ListStates.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { useFees } from '../../components/useBuyerPrice.ts'
import { useFresh } from '../../components/useFresh.ts'
import { useListKey } from '../../components/useListKey.ts'
import { useNews } from '../../components/useNews.ts'
import { useNewsAtStart } from '../../components/useNewsAtStart.ts'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { selectBookingsBadge } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentSoctk } from '../../store/listingSelectors.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchQuickListings, selectShownInvoices } from '../../store/quickListings.ts'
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
