import type { RateRow } from '../../domain/buying/rateRows.ts'
import { getServiceLevelDurationTerms, getServiceLevelName } from '../../domain/buying/shippingRates.ts'
import { MEMBERSHIP_FREE, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { label, t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { RateCard } from './RateCard.tsx'
import { priceOf, RatePrice } from './RatePrice.tsx'

const tiers: Readonly<Record<string, string>> = {
  [MEMBERSHIP_FREE]: t('screen:checkout:ShippingRatesFlatUPSDescFree'),
  [MEMBERSHIP_STARTER]: t('screen:checkout:ShippingRatesFlatUPSDescStarter'),
  [MEMBERSHIP_VERIFIED]: t('screen:checkout:ShippingRatesFlatUPSDescVerified'),
}

interface Props {
  row: RateRow
  isDomestic: boolean
  isMember: boolean
  /** The seller pays for it: no price is named. */
  isFree?: boolean
  isLive?: boolean
  isBusy?: boolean
  disabled?: boolean
  onSelect: (rateId: string) => void
  onOtherAddress: () => void
}

export const RateRowCard = ({ row, isDomestic, isMember, isFree = false, isLive, onSelect, ...props }: Props) => {
  const { onOtherAddress, isBusy, disabled } = props
  if (row.kind === 'exporter')
    return (
      <RateCard
        name={t('screen:checkout:ShippingRatesIntlExporter')}
        description={t('screen:checkout:ShippingRatesIntlExporterDesc')}
        action={t('screen:checkout:ShippingRatesIntlExporterCTA')}
        onPress={onOtherAddress}
      />
    )

  const { rate } = row
  const isPromoted = row.kind === 'member'
  const isFlat = rate.isFlatRate || isPromoted
  const isHighlighted = isPromoted || (isFlat && isMember)
  const [name, description] = isDomestic
    ? [label(getServiceLevelName(rate, isFlat)), label(getServiceLevelDurationTerms(rate, isFlat))]
    : [t('screen:checkout:ShippingRatesIntlPartnerName'), t('screen:checkout:ShippingRatesIntlPartnerDescription')]
  const memberAmount = isPromoted ? row.amount : undefined
  const price = isFree ? '' : priceOf(rate, memberAmount ?? rate.amount)

  return (
    <RateCard
      logo={rate.isIntlShipping ? undefined : rate.provider_image_200}
      name={name}
      tier={isFlat ? tiers[isPromoted ? row.plan : (rate.plan ?? '')] : undefined}
      description={description}
      isHighlighted={isHighlighted}
      price={!isFree && <RatePrice {...{ rate, memberAmount, isHighlighted, isDomestic, isLive }} />}
      action={t('screen:form:Select')}
      actionLabel={t('screen:checkout:SelectRate', { name: `${name} ${price}`.trim() })}
      isBusy={isBusy}
      disabled={disabled}
      onPress={() => (isPromoted ? navigate('Membership', { plan: row.plan }) : onSelect(rate.object_id))}
    />
  )
}
