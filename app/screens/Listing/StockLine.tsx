import { AppText } from '../../components/ui/text/AppText.tsx'
import { t } from '../../i18n/t.ts'
import { useStock } from './useStock.ts'

/** How many there are; nothing where the seller never said. */
export const StockLine = ({ listingId }: { listingId: string }) => {
  const currentStock = useStock(listingId)
  if (currentStock === undefined) return null
  return (
    <AppText size={10} numberOfLines={1}>
      {t('screen:listing:Qty', { currentStock })}
    </AppText>
  )
}
