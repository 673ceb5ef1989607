import { useState } from 'react'
import { SwipeToDeleteRow } from '../../../components/selling/SwipeToDeleteRow.tsx'
import { CheckBox } from '../../../components/ui/form/CheckBox.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { Shown } from '../Shown.tsx'

export const SellingRows = () => {
  const [isEditing, setIsEditing] = useState(false)
  const [plants, setPlants] = useState(['Hoya kerrii', 'Monstera obliqua'])
  const row = (plant: string, disabled?: boolean) => (
    <SwipeToDeleteRow
      key={plant}
      name={plant}
      label="Are you sure you want to delete this plant ?"
      isEditing={isEditing}
      disabled={disabled}
      handleDeleteItem={() => setPlants(plants.filter(one => one !== plant))}
    >
      <AppText style={{ padding: BASE }}>{plant}</AppText>
    </SwipeToDeleteRow>
  )
  return (
    <>
      <CheckBox title="Editing" checked={isEditing} onPress={() => setIsEditing(!isEditing)} />
      <Shown as="drawn to the left, a row can be deleted">{plants.map(plant => row(plant))}</Shown>
      <Shown as="not this one">{row('Hoya linearis', true)}</Shown>
    </>
  )
}
