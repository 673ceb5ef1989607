import { useState } from 'react'
import { AppText } from '../../../components/AppText.tsx'
import { CardForm } from '../../../components/payment/CardForm.tsx'
import { MaskedCardNumber } from '../../../components/payment/MaskedCardNumber.tsx'
import { Shown } from '../Shown.tsx'

export const Cards = () => {
  const [isComplete, setIsComplete] = useState(false)
  return (
    <>
      {['visa', 'mastercard', 'discover', 'diners', 'jcb', 'another'].map(brand => (
        <Shown key={brand} as={brand}>
          <MaskedCardNumber brandName={brand} last4="4242" />
        </Shown>
      ))}
      <Shown as="without a number">
        <MaskedCardNumber />
      </Shown>
      <Shown as="a new card">
        <CardForm onChange={card => setIsComplete(card !== undefined)} />
        <AppText muted>{isComplete ? 'Complete' : 'Not complete yet'}</AppText>
      </Shown>
    </>
  )
}
