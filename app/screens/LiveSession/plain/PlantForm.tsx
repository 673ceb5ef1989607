/*
 * Holds what is typed about a plant as text and turns it into a plant record at each render.
 * Without a known plant it publishes a new listing, pinned or not; with one it sends the new
 * values along with those it began with. Both go through send of useSave under one route, and the
 * callback given there leads to onSaved.
 */
import { nanoid } from '@reduxjs/toolkit'
import { useState } from 'react'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { CheckboxField } from '../../../components/ui/form/CheckboxField.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { useSave } from '../../../components/ui/form/useSave.ts'
import { SaveFailed } from '../../../components/ui/SaveFailed.tsx'
import { changesOfPlant } from '../../../domain/live/nextRecord.ts'
import { getLiveListingValues, type LivePlant } from '../../../domain/live/plantValues.ts'
import { lastShipFrom } from '../../../domain/selling/shipFrom.ts'
import { useSelector } from '../../../store/hooks.ts'
import { publishLiveListing, updateLiveListing } from '../../../store/live/listings.ts'
import { Control, Row } from './Section.tsx'

/**
 * Each key is the name of an input and also picks its text from the values, so it must exist in
 * both; isAuction is a boolean and has its own checkbox.
 */
const fields = { label: 'Plant', price: 'Price in dollars', quantity: 'Quantity', seconds: 'Auction in seconds' }
const none = { label: '', price: '', quantity: '1', seconds: '60', isAuction: false }

interface Props {
  /** An edit of this plant, else a new one. */
  known?: LivePlant & { readonly listingId: string }
  /** Its auction may begin while it is edited. */
  isFree?: boolean
  /**
   * Called right after a new plant is handed to send, without waiting for the outcome; an edit
   * does not call it.
   */
  onSent?: () => void
  onSaved: () => void
}

/**
 * The way from a plant to the form's text, which plantOf reverses: an amount of 1250 becomes
 * '12.5', and plantOf makes that 1250 again.
 */
const typed = ({ label, amount, quantity, type, auctionTimer = '60' }: LivePlant) => ({
  label,
  price: String(amount / 100),
  quantity: String(quantity),
  seconds: String(auctionTimer),
  isAuction: type === 'auction',
})

/** Adds a plant to the show, or changes one. */
export const PlantForm = ({ known, isFree, onSent, onSaved }: Props) => {
  const { liveId } = useOpenShow()
  const { updateListing } = useListings()
  const user = useSelector(({ entities }) => entities.myUser)
  // React calls nanoid for the first render alone, so the id stays the same as long as the form is
  // mounted.
  const [formId] = useState(nanoid)
  const [values, setValues] = useState(known ? typed(known) : none)
  const route = ['LiveSession', { liveId, formId }] as const
  // Rounding is needed because 19.99 * 100 gives 1998.9999999999998, which has to become 1999. The
  // form has no field for the shipping size, so a known one is carried over and a new plant gets
  // 'medium'.
  const plantOf = (values: typeof none): LivePlant => ({
    liveId,
    label: values.label,
    amount: Math.round(Number(values.price) * 100),
    quantity: Number(values.quantity),
    type: values.isAuction ? 'auction' : 'sell',
    auctionTimer: values.seconds,
    shippingSize: known?.shippingSize ?? 'medium',
  })
  // The plant as the form first had it, kept unchanged while the user types. Both the changes and
  // knownValues are measured from it, so it must not follow a later value of known.
  const [found] = useState(() => plantOf(values))
  const plant = plantOf(values)

  // After an edit the listings provider gets just the difference between the first plant and the
  // present one; a new plant goes straight to onSaved.
  const { send, isLoading, error } = useSave(route, values, () => {
    if (known) void updateListing(known.listingId, changesOfPlant(found, plant))
    onSaved()
  })
  const add = (isPinned: boolean) => {
    // A ship-from address is added for a new plant alone; the values of an edit are built without
    // one.
    const address = lastShipFrom(user)
    send(publishLiveListing(liveId, { formId, isPinned, values: getLiveListingValues({ ...plant, address }) }, route))
    onSent?.()
  }
  const edit = ({ listingId }: NonNullable<typeof known>) => {
    // Old and new values pass through the same function, so that they have the same shape and can
    // be compared.
    const write = { formId, values: getLiveListingValues(plant), knownValues: getLiveListingValues(found) }
    send(updateLiveListing(liveId, listingId, write, route))
  }

  // Save is enabled only while isFree is true; left out, it counts as not free.
  return (
    <>
      {Object.entries(fields).map(([name, label]) => (
        <FormInput
          key={name}
          name={name}
          label={label}
          value={values[name as keyof typeof fields]}
          onChangeText={(field, text) => setValues(now => ({ ...now, [field]: text }))}
        />
      ))}
      <CheckboxField
        name="isAuction"
        label="Auction"
        checked={values.isAuction}
        handleChange={(_, isAuction) => setValues(now => ({ ...now, isAuction }))}
      />
      <SaveFailed error={error} />
      <Row>
        {known ? (
          <Control title="Save" loading={isLoading} disabled={!isFree} onPress={() => edit(known)} />
        ) : (
          <>
            <Control title="Add" loading={isLoading} onPress={() => add(false)} />
            <Control title="Add and pin" loading={isLoading} onPress={() => add(true)} />
          </>
        )}
      </Row>
    </>
  )
}
