import { StyleSheet, View } from 'react-native'
import { FieldFrame } from '../../components/ui/form/FieldFrame.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { formTitle, photoSize } from './formLook.ts'

/** In place of the form for a show, until all is known that it begins with. */
export const ShowFormWaiting = ({ isPersonUnknown = false }: { isPersonUnknown?: boolean }) => (
  <ScreenFrame back isModal>
    <AppText h4 bold role="heading" aria-level={1} style={styles.title}>
      {formTitle}
    </AppText>
    {isPersonUnknown ? <NoRecordYet loading={<Fields />} /> : <Fields />}
  </ScreenFrame>
)

const Fields = () => (
  <View style={styles.row}>
    <Skeleton {...photoSize} />
    <View style={styles.texts}>
      {[0, 1, 2].map(field => (
        <FieldFrame key={field}>
          <View style={styles.field}>
            <Skeleton width="70%" />
            <Skeleton width="90%" height={12} />
          </View>
        </FieldFrame>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  title: { marginBottom: BASE / 2 },
  row: { flexDirection: 'row', gap: BASE, marginTop: 1.5 * BASE },
  texts: { flex: 1 },
  field: { height: 50, paddingBottom: BASE / 2, justifyContent: 'space-between' },
})
