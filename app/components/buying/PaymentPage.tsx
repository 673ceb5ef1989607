import { useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { paymentPageLeft } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { WebViewModal, type WebViewModalHandle } from '../ui/web/WebViewModal.tsx'

/**
 * The page on which four payments are agreed, over the app while one pays in the browser; phones open it by themselves.
 * However it is left, what became of the payment is asked then.
 */
export const PaymentPage = ({ purchaseId }: { purchaseId: string }) => {
  const dispatch = useDispatch()
  const url = useSelector(state => selectPurchase(state, purchaseId).paymentPage)
  const sheet = useRef<WebViewModalHandle>(null)
  useEffect(() => {
    if (url) sheet.current?.open()
    else sheet.current?.close()
  }, [url])
  return (
    <WebViewModal ref={sheet} sourceUrl={url} removeMobileParam onClose={() => dispatch(paymentPageLeft(purchaseId))} />
  )
}
