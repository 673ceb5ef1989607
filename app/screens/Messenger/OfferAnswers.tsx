import { Button } from '../../components/Button.tsx'
import { t } from '../../i18n/t.ts'

interface Props {
  isMine: boolean
  isExpired: boolean
  isAccepting: boolean
  makeOffer: () => void
  accept: () => void
}

/** Whoever made an offer can name another price while it stands; the other side can do so even later. */
export const OfferAnswers = ({ isMine, isExpired, isAccepting, makeOffer, accept }: Props) => {
  if (isMine)
    return !isExpired && <Button title={t('screen:listing:UpdateOffer')} disabled={isAccepting} onPress={makeOffer} />
  const part = { flex: 1 }
  return (
    <>
      <Button
        secondary
        title={t('screen:listing:CounterOffer')}
        disabled={isAccepting}
        onPress={makeOffer}
        containerStyle={part}
      />
      {!isExpired && (
        <Button title={t('screen:listing:AcceptOffer')} loading={isAccepting} onPress={accept} containerStyle={part} />
      )}
    </>
  )
}
