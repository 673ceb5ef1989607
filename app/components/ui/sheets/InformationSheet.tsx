import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '../Button.tsx'
import { useBottomRoom } from '../hooks/useBottomRoom.ts'
import { LeafyPerson } from '../pictures/LeafyPerson.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { BottomSheet, type BottomSheetHandle } from './BottomSheet.tsx'
import { SheetBar } from './SheetBar.tsx'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  title: string
  /** A text, or what is drawn in its place. */
  information: React.ReactNode
  closeButtonText: string
}

const { PRIMARY, SECONDARY } = materialTheme.COLORS

/** Explains something beside a form. */
export const InformationSheet = ({ sheet, title, information, closeButtonText }: Props) => {
  const room = useBottomRoom()
  const close = () => sheet.current?.close()
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={200}
      isFitted
      ground={SECONDARY}
      bar={<SheetBar onClose={close} />}
    >
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <LeafyPerson aria-hidden width={70} height={70} />
        <AppText bold center role="heading" size={24} color={PRIMARY}>
          {title}
        </AppText>
        {typeof information === 'string' ? (
          <AppText size={16} color={PRIMARY}>
            {information}
          </AppText>
        ) : (
          information
        )}
        <Button width={100} title={closeButtonText} onPress={close} />
      </ScrollView>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE, gap: BASE, alignItems: 'center' } })
