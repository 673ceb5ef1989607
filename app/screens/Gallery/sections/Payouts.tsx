import { useState } from 'react'
import { AppText } from '../../../components/AppText.tsx'
import { Button } from '../../../components/Button.tsx'
import { useForm } from '../../../components/form/useForm.ts'
import { PayoutFields } from '../../../components/payout/PayoutFields.tsx'
import { payoutRules } from '../../../components/payout/payoutRules.ts'
import { VerificationNotice } from '../../../components/payout/VerificationNotice.tsx'
import { noBank, payoutRecordOf } from '../../../domain/payout.ts'
import { Shown } from '../Shown.tsx'

const nothing = () => {}
const initial = { isCompany: false, ...noBank, postalCode: '' }

const LivePayout = ({ country, zip }: { country: string; zip?: string }) => {
  const form = useForm({ schema: payoutRules(country, !zip), initial })
  const [sent, setSent] = useState('')
  return (
    <>
      <PayoutFields form={form} country={country} needsPostalCode={!zip} />
      <Button
        title={`Pay out to ${country}`}
        onPress={form.submit(({ isCompany, postalCode, ...bank }) =>
          setSent(JSON.stringify(payoutRecordOf(bank, { address: { zip }, country, postalCode, isCompany }))),
        )}
      />
      <AppText size={12} muted role="status" aria-label={`Sent for ${country}`}>
        {sent}
      </AppText>
    </>
  )
}

export const Payouts = () => (
  <>
    <Shown as="payout account in the US, with a known postal code">
      <LivePayout country="US" zip="78701" />
    </Shown>
    <Shown as="in the United Kingdom">
      <LivePayout country="GB" />
    </Shown>
    <Shown as="verification: its page known, awaited, not to be had">
      <VerificationNotice link="https://fernquill.test" hasFailed={false} openPage={nothing} tryAgain={nothing} />
      <VerificationNotice link={null} hasFailed={false} openPage={nothing} tryAgain={nothing} />
      <VerificationNotice link={null} hasFailed openPage={nothing} tryAgain={nothing} />
    </Shown>
  </>
)
