import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { snappedAt, snapping } from '../ui/lists/snap.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { askToDelete } from './askToDelete.ts'

const { COLORS } = materialTheme

interface Props {
  children: React.ReactNode
  /** What the row is about, for screen readers. */
  name: string
  /** The question before it is deleted. */
  label: string
  handleDeleteItem: () => void
  /** It cannot be deleted. */
  disabled?: boolean
  /** Offers a button for it, too. */
  isEditing?: boolean
}

/** A row that is drawn aside to delete it. Others than fingers come to that button after the row's content. */
export const SwipeToDeleteRow = ({ children, name, label, handleDeleteItem, disabled, isEditing = false }: Props) => {
  const row = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const [width, setWidth] = useState(useWindowDimensions().width)
  const close = () => row.current?.scrollTo({ x: 0 })
  useEffect(() => {
    if (!isEditing || disabled) row.current?.scrollTo({ x: 0 })
  }, [isEditing, disabled])

  const naming = { 'aria-label': `${t('screen:listing:Delete')}: ${name}` }
  const ask = () => {
    close()
    askToDelete(label, handleDeleteItem)
  }
  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        // The row is the same one while it is locked, photo and all.
        scrollEnabled={!disabled}
        decelerationRate="fast"
        snapToOffsets={[0, actionWidth]}
        style={snapping}
      >
        <View style={[styles.content, { width }, snappedAt('start')]}>
          {isEditing && !disabled && (
            <Tap {...naming} style={styles.minus} onPress={() => row.current?.scrollTo({ x: actionWidth })}>
              <Icon family="FontAwesome" name="minus-circle" size={22} color={COLORS.ERROR} />
            </Tap>
          )}
          <View style={styles.own}>{children}</View>
        </View>
        {!disabled && (
          <Tap {...naming} style={[styles.action, snappedAt('end')]} onPress={ask} onBlur={close}>
            <AppText size={16} color={COLORS.WHITE}>
              {t('screen:listing:Delete')}
            </AppText>
          </Tap>
        )}
      </ScrollView>
    </View>
  )
}

const actionWidth = 120
const styles = StyleSheet.create({
  row: { width: '100%' },
  content: { flexDirection: 'row', alignItems: 'center' },
  own: { flex: 1 },
  minus: { width: 44, height: 44, marginLeft: BASE / 2, alignItems: 'center', justifyContent: 'center' },
  action: { width: actionWidth, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.ERROR },
})
