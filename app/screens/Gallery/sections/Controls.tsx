import { useState } from 'react'
import { Icon } from '../../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../../components/ui/MaterialIcon.tsx'
import { Switch } from '../../../components/ui/Switch.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { Shown } from '../Shown.tsx'

const { COLORS } = materialTheme

export const Controls = () => {
  const [isOn, setIsOn] = useState(true)
  return (
    <>
      <Shown as="Switch: live, off, disabled" row>
        <Switch aria-label="Live" value={isOn} onValueChange={setIsOn} />
        <Switch aria-label="Off" value={false} />
        <Switch aria-label="Disabled" value disabled />
      </Shown>
      <Shown as="Icon: one of each family" row>
        <Icon family="AntDesign" name="heart" size={24} />
        <Icon family="Entypo" name="chevron-thin-down" size={24} />
        <Icon family="Feather" name="help-circle" size={24} />
        <Icon family="FontAwesome" name="warning" size={24} color={COLORS.ERROR} />
        <Icon family="Ionicons" name="newspaper-outline" size={24} />
        <Icon family="SimpleLineIcons" name="wallet" size={24} />
      </Shown>
      <Shown as="MaterialIcon" row>
        <MaterialIcon name="wallet-membership" size={24} />
        <MaterialIcon name="bank-transfer" size={24} color={COLORS.PRIMARY} />
      </Shown>
    </>
  )
}
