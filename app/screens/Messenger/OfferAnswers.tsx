import equal from 'fast-deep-equal'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { BASE } from '../../components/ui/theme.ts'
import type { StandingOffer } from '../../domain/buying/offers.ts'
import { formatMoney } from '../../domain/money.ts'
import { label, t } from '../../i18n/t.ts'
import type { useAcceptance } from './useAcceptance.ts'

const changed = 'screen:checkout:OfferChanged'

interface Props extends Omit<ReturnType<typeof useAcceptance>, 'forget'> {
  offer?: StandingOffer
  isMine: boolean
  isExpired: boolean
  makeOffer: () => void
}

/** Whoever made an offer can name another price while it stands; the other side can do so even later. */
export const OfferAnswers = ({ offer, isMine, isExpired, error, isAccepting, makeOffer, accept }: Props) => {
  // The sheet is made anew each time it opens: this is the offer for which somebody has opened it, or which took its place
  // when they wanted to accept.
  const [seen, setSeen] = useState({ offer, error })
  if (error !== seen.error) setSeen({ offer: error?.message === changed ? offer : seen.offer, error })
  const isOther = !isMine && !isExpired && !equal(offer, seen.offer)
  // A finger that was on its way to the earlier price agrees to nothing.
  const acceptSeen = () => {
    if (!isOther) return accept()
    const message = t('screen:listing:AcceptOtherOffer', { amount: formatMoney(offer?.price) })
    askFirst({ title: t('screen:listing:AcceptOffer'), message }, accept)
  }
  const news = isOther ? t(changed) : error && label(error.message)
  const part = { flex: 1 }
  return (
    <>
      {news && <ErrorBanner text={news} />}
      <View style={styles.answers}>
        {!isMine && (
          <Button
            secondary
            title={t('screen:listing:CounterOffer')}
            disabled={isAccepting}
            onPress={makeOffer}
            containerStyle={part}
          />
        )}
        {!isExpired &&
          (isMine ? (
            <Button title={t('screen:listing:UpdateOffer')} disabled={isAccepting} onPress={makeOffer} />
          ) : (
            // Nobody agrees to a price that they can't see.
            offer?.price && (
              <BindingButton
                title={t('screen:listing:AcceptOffer')}
                loading={isAccepting}
                // A tap that comes right after another price has shown was meant for the earlier one.
                binds={!isAccepting}
                onPress={acceptSeen}
                containerStyle={part}
              />
            )
          ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({ answers: { flexDirection: 'row', gap: BASE / 2, paddingTop: BASE / 2 } })
