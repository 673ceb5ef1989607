import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { Avatars } from './sections/Avatars.tsx'
import { Buttons } from './sections/Buttons.tsx'
import { Colours } from './sections/Colours.tsx'
import { Controls } from './sections/Controls.tsx'
import { EmptyStates } from './sections/EmptyStates.tsx'
import { Headers } from './sections/Headers.tsx'
import { Loading } from './sections/Loading.tsx'
import { Texts } from './sections/Texts.tsx'

/** Add a shared component: write its section, name it here. */
const sections = { Texts, Buttons, Controls, Avatars, Headers, Loading, 'Empty states': EmptyStates, Colours }

/** Every shared component in each of its states; only development builds lead here. */
export const GalleryScreen = () => (
  <ScreenFrame back title="Gallery">
    {Object.entries(sections).map(([name, Section]) => (
      <View key={name} style={styles.section}>
        <AppText h4 bold role="heading">
          {name}
        </AppText>
        <Section />
      </View>
    ))}
  </ScreenFrame>
)

const styles = StyleSheet.create({
  section: {
    paddingVertical: 1.5 * BASE,
    borderBottomWidth: 1,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
  },
})
