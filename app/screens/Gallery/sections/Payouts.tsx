import { useState } from 'react'
import { PayoutFields } from '../../../components/selling/PayoutFields.tsx'
import { payoutRules } from '../../../components/selling/payoutRules.ts'
import { VerificationNotice } from '../../../components/selling/VerificationNotice.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { useForm } from '../../../components/ui/form/useForm.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { noBank, payoutRecordOf } from '../../../domain/selling/payout.ts'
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
      <AppText size={12} muted role="status" aria-live="polite" aria-label={`Sent for ${country}`}>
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
