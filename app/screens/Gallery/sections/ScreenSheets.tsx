import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../../../components/ui/Button.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../../components/ui/sheets/SheetBar.tsx'
import { BelowSheets, SheetStage, useBusy, useOpenWhenIdle } from '../../../components/ui/sheets/SheetStage.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { navigate } from '../../../navigation/service.ts'
import { Shown } from '../Shown.tsx'

const rows = Array.from({ length: 30 }, (_, row) => `Row ${row + 1}`)
const readAbout = () => navigate('Information', { title: 'A page above' })

/** Sheets that lie in their screen, as in the room of a live show. */
export const ScreenSheets = () => {
  const [open, setOpen] = useState<readonly string[]>([])
  const [typed, setTyped] = useState('')
  const [isInvited, setIsInvited] = useState(false)
  const sheet = (name: string) => ({
    'aria-label': name,
    isOpen: open.includes(name),
    close: () => setOpen(all => all.filter(other => other !== name)),
  })
  const opener = (name: string, closing?: string) => (
    <Button
      secondary
      height={48}
      title={closing ? `${name} instead` : name}
      onPress={() => setOpen(all => [...all.filter(other => other !== closing), name])}
    />
  )
  return (
    <Shown as="several at once, with pages above">
      <View style={styles.screen}>
        <SheetStage>
          <BelowSheets>
            <View style={styles.content}>
              {opener('List')}
              {opener('Small')}
              {opener('Beside')}
              <Typing value={typed} change={setTyped} />
              <Button secondary height={48} title="Invite" onPress={() => setIsInvited(true)} />
              <Invitation isDue={isInvited} open={() => setOpen(all => [...all, 'Invitation'])} />
            </View>
          </BelowSheets>
          <ScreenSheet {...sheet('Small')} isFitted bar={<SheetBar title="Small" onClose={sheet('Small').close} />}>
            <View style={styles.content}>
              {opener('List', 'Small')}
              <Button secondary height={48} title="A page" onPress={readAbout} />
            </View>
          </ScreenSheet>
          <ScreenSheet {...sheet('List')} rest={300}>
            <ScrollView contentContainerStyle={styles.content}>
              {opener('Small')}
              {rows.map(row => (
                <AppText key={row}>{row}</AppText>
              ))}
            </ScrollView>
          </ScreenSheet>
          <ScreenSheet {...sheet('Invitation')} isFitted>
            <View style={styles.content}>
              <AppText>Nobody is interrupted by it.</AppText>
            </View>
          </ScreenSheet>
          <ScreenSheet {...sheet('Beside')} isFitted isBeside ground={materialTheme.COLORS.SECONDARY}>
            <View style={styles.content}>
              <AppText>The rest stays usable.</AppText>
            </View>
          </ScreenSheet>
        </SheetStage>
      </View>
    </Shown>
  )
}

const Typing = ({ value, change }: { value: string; change: (text: string) => void }) => {
  useBusy(value !== '')
  return <FormInput name="line" label="A line" value={value} onChangeText={(_, text) => change(text)} />
}

const Invitation = ({ isDue, open }: { isDue: boolean; open: () => void }) => {
  const [isTold, setIsTold] = useState(false)
  useOpenWhenIdle(isDue && !isTold, () => {
    setIsTold(true)
    open()
  })
  return null
}

const styles = StyleSheet.create({
  // All of it is seen at once on a phone of 844 points: nothing scrolls beneath the sheets.
  screen: { height: 616, overflow: 'hidden', backgroundColor: materialTheme.COLORS.SECONDARY_LIGHT },
  content: { padding: BASE, gap: BASE / 2 },
})
