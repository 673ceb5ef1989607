import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SearchBox } from '../../../components/discovery/SearchBox.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Header } from '../../../components/ui/page/Header.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { Shown } from '../Shown.tsx'

const { COLORS } = materialTheme

export const Headers = () => (
  <>
    <Shown as="back, with a title">
      <View style={styles.bar}>
        <Header back title="My plants" />
      </View>
    </Shown>
    <Shown as="a person, something at the right">
      <View style={styles.bar}>
        <Header
          back
          title="Ivy Moss"
          profilePicture="none"
          rightElement={<Icon family="Feather" name="share" size={20} />}
        />
      </View>
    </Shown>
    <Shown as="modal, with a word beside the cross">
      <View style={styles.bar}>
        <Header isModal closeLabel="Close" />
      </View>
    </Shown>
    <Shown as="a long title">
      <View style={styles.bar}>
        <Header isModal title="Philodendron spiritus-sancti, rooted cutting with two leaves" />
      </View>
    </Shown>
    <Shown as="in white">
      <View style={[styles.bar, styles.dark]}>
        <Header back white title="Live" rightElement={<AppText color={COLORS.WHITE}>12</AppText>} />
      </View>
    </Shown>
    <Search />
  </>
)

const Search = () => {
  const [search, setSearch] = useState('monstera')
  return (
    <Shown as="of a page that searches while one types">
      <View style={styles.bar}>
        <SearchBox search={search} setSearch={setSearch} handleSearchSubmit={nothing} handleGoBack={nothing} />
      </View>
    </Shown>
  )
}
const nothing = () => {}

const styles = StyleSheet.create({
  // As wide as the screen, like everywhere else.
  bar: { marginHorizontal: -BASE },
  dark: { backgroundColor: COLORS.PRIMARY },
})
