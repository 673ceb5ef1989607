import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Button } from '../../../components/ui/Button.tsx'
import { ChoiceRow } from '../../../components/ui/lists/ChoiceRow.tsx'
import { openWith } from '../../../navigation/service.ts'
import { Shown } from '../Shown.tsx'

const rows = (count: number) => Array.from({ length: count }, (_, i) => ({ key: String(i), label: `Plant ${i + 1}` }))
const thousand = rows(1000)
const many = rows(5000)

const open = (items: typeof thousand) => openWith('SelectWithSearch', { items, handleSetSelectedItem: () => {} })

/** The figures of long lists are taken here. */
export const Lists = () => {
  const [isBare, setIsBare] = useState(false)
  return (
    <>
      <Shown as="our list">
        <Button height={48} title="1,000 rows" onPress={() => open(thousand)} />
        <Button clear height={48} title="5,000 rows" onPress={() => open(many)} />
      </Shown>
      <Shown as="to compare with: the same row in a bare FlatList">
        <Button secondary height={48} title="Bare FlatList" onPress={() => setIsBare(!isBare)} />
      </Shown>
      {isBare && (
        <View style={styles.window}>
          <FlatList
            data={thousand}
            renderItem={({ item }) => <ChoiceRow role="radio" isChosen={false} text={item.label} />}
          />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({ window: { height: 700 } })
