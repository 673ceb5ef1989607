import { t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { SummaryBlock } from './SummaryBlock.tsx'

interface Props {
  street?: string
  name?: string
  phone?: string
  /** The seller ships, so that no rates were to choose from on the way here. */
  ownShipping?: boolean
}

export const DeliveryAddressSummary = ({ street, name, phone, ownShipping = false }: Props) => (
  <SummaryBlock
    title={t('screen:checkout:DeliveryAddress')}
    action={t('screen:checkout:EditDeliveryAddress')}
    onPress={() => {
      goBackNavigation()
      if (!ownShipping) goBackNavigation()
    }}
  >
    {street ? (
      <AppText bold numberOfLines={1}>
        {`${street},...`}
      </AppText>
    ) : null}
    <AppText numberOfLines={1}>{name}</AppText>
    <AppText numberOfLines={1}>{phone}</AppText>
  </SummaryBlock>
)
