import { StyleSheet } from 'react-native'
import { useDispatch } from 'react-redux'
import { Notice } from '../../components/selling/Notice.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { closeListing } from '../../store/selling/listingWrites.ts'

/** A buyer has the last plant, and may still be paying: whoever has none left closes the listing before it comes back. */
export const LastPlantNotice = ({ listingId }: { listingId: string }) => {
  const dispatch = useDispatch()
  const isOnSale = useSelector(({ entities }) => entities.listings[listingId]?.state === 'published')
  if (!isOnSale) return null
  return (
    <>
      <Notice role="status" aria-live="polite" style={styles.notice}>
        {t('screen:listing:LastPlantTaken')}
      </Notice>
      <Button secondary title={t('screen:listing:ConfirmCloseCTA')} onPress={() => dispatch(closeListing(listingId))} />
    </>
  )
}

const styles = StyleSheet.create({ notice: { marginTop: BASE } })
