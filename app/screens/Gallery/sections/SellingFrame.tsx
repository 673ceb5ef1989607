import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EditListingStepLayout } from '../../../components/selling/EditListingStepLayout.tsx'
import { CheckBox } from '../../../components/ui/form/CheckBox.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { Shown } from '../Shown.tsx'
import { useListings } from '../useListings.ts'

const listing = (id: string, more: Partial<Listing> = {}): Listing => ({
  _id: id,
  id: { uuid: id },
  publicData: { type: 'sell' },
  metadata: {},
  ...more,
})
const listings = [
  listing('frame-draft', { state: 'draft' }),
  listing('frame-open'),
  listing('frame-closed', { isClosed: true }),
  listing('frame-auction', { publicData: { type: 'auction' } }),
]

const idle = { isLoading: false, error: null, isSaved: false, isSent: false }
const frame = { handleSubmit: nothing, handleSaveValues: nothing, valuesHaveNotChanged: true, save: idle }
function nothing() {}

const Framed = (props: Partial<React.ComponentProps<typeof EditListingStepLayout>>) => (
  <View style={styles.phone}>
    <EditListingStepLayout isFromRoot stepName="Sell Plant" {...frame} {...props}>
      <AppText p muted>
        The fields stand here.
      </AppText>
    </EditListingStepLayout>
  </View>
)

export const SellingFrame = () => {
  useListings(listings)
  const [isChanged, setIsChanged] = useState(false)
  return (
    <>
      <Shown as="a new listing; once it is changed, leaving asks first">
        <CheckBox title="It was changed" checked={isChanged} onPress={() => setIsChanged(!isChanged)} />
        <Framed valuesHaveNotChanged={!isChanged} handleSubmitAndDuplicate={nothing} hasFormErrors />
      </Shown>
      <Shown as="a draft that is being saved">
        <Framed listingId="frame-draft" isDraft save={{ ...idle, isLoading: true }} />
      </Shown>
      <Shown as="a published listing that was saved">
        <Framed listingId="frame-open" isPublished save={{ ...idle, isSaved: true }} />
      </Shown>
      <Shown as="a closed one that could not be saved">
        <Framed
          listingId="frame-closed"
          isPublished
          valuesHaveNotChanged={false}
          save={{ ...idle, isSent: true, error: { status: 500 } }}
        />
      </Shown>
      <Shown as="an auction, which runs to its end">
        <Framed listingId="frame-auction" isPublished />
      </Shown>
    </>
  )
}

const styles = StyleSheet.create({
  phone: { height: 500, marginHorizontal: -BASE, borderWidth: 1, borderColor: materialTheme.COLORS.BLOCK },
})
