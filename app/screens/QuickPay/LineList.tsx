import { FlashList } from '@shopify/flash-list'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { BatchFee } from './BatchFee.tsx'
import { LineRow } from './LineRow.tsx'

interface Props {
  /** Missing until it is known who the seller is, and what they have typed. */
  lines?: readonly InvoiceLine[]
  edit: (line: InvoiceLine) => void
}

export const LineList = memo(({ lines, edit }: Props) => {
  const hasRecord = useSelector(selectCurrentUserId) !== ''
  const { key, onLoad } = useListKey(lines ?? none)
  return (
    <FlashList
      key={key}
      onLoad={onLoad}
      data={lines}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <LineRow line={item} edit={edit} />}
      CellRendererComponent={Cell}
      ListHeaderComponent={<Head isShort={Boolean(lines?.length)} />}
      ListEmptyComponent={hasRecord ? undefined : <NoRecordYet loading={<LineSkeleton />} />}
    />
  )
})

const none: readonly InvoiceLine[] = []
const brand = (name: string) => (
  <AppText bold color={materialTheme.COLORS.PRIMARY}>
    {name}
  </AppText>
)

const LineSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.skeleton}>
    <Skeleton round height={48} />
    <View style={styles.texts}>
      <Skeleton width="70%" />
      <Skeleton width="40%" />
    </View>
  </View>
)

const styles = StyleSheet.create({
  head: { padding: BASE },
  skeleton: { flexDirection: 'row', alignItems: 'center', gap: BASE, paddingHorizontal: BASE },
  texts: { flex: 1, gap: BASE / 2 },
})

/** Whoever has typed something has read what it is good for, and looks for their lines. */
const Head = ({ isShort }: { isShort: boolean }) => (
  <View style={styles.head}>
    <RichText
      textKey="screen:myListings:QuickPayDescription"
      tags={{ bold: brand }}
      numberOfLines={isShort ? 2 : undefined}
    />
    <BatchFee />
  </View>
)
