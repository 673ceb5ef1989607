import { t } from '../../i18n/t.ts'
import { BottomSheet, type BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../ui/sheets/SheetBar.tsx'
import { CouponForm } from './CouponForm.tsx'

interface Props {
  purchaseId: string
  sheet: React.RefObject<BottomSheetHandle | null>
}

export const CouponSheet = ({ purchaseId, sheet }: Props) => {
  const title = t('screen:checkout:ApplyDiscountCode')
  const close = () => sheet.current?.close()
  return (
    <BottomSheet ref={sheet} aria-label={title} top={100} isFitted bar={<SheetBar title={title} onClose={close} />}>
      <CouponForm purchaseId={purchaseId} onDone={close} />
    </BottomSheet>
  )
}
