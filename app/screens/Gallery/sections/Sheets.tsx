import { useRef } from 'react'
import { CouponSheet } from '../../../components/buying/CouponSheet.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import type { BottomSheetHandle } from '../../../components/ui/sheets/BottomSheet.tsx'
import { InformationSheet } from '../../../components/ui/sheets/InformationSheet.tsx'
import { Shown } from '../Shown.tsx'

export const Sheets = () => {
  const coupon = useRef<BottomSheetHandle>(null)
  const information = useRef<BottomSheetHandle>(null)
  return (
    <>
      <Shown as="a coupon: SPRING is known">
        <Button secondary title="Apply a coupon" onPress={() => coupon.current?.open()} />
        <CouponSheet purchaseId="" sheet={coupon} />
      </Shown>
      <Shown as="an explanation">
        <Button secondary title="Explain" onPress={() => information.current?.open()} />
        <InformationSheet
          sheet={information}
          title="Which box?"
          information="The smallest one in which the leaves do not touch the sides."
          closeButtonText="NEXT"
        />
      </Shown>
    </>
  )
}
