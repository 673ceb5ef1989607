import { nanoid } from '@reduxjs/toolkit'
import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { closeLiveListing } from '../../../store/live/listings.ts'
import { PlantForm } from './PlantForm.tsx'
import { PlantLine } from './PlantLine.tsx'
import { Control, Row, Section } from './Section.tsx'

/** All that the show sells. */
export const Plants = () => {
  const { listings } = useListings()
  const { isHost } = useOpenShow()
  return (
    <Section title="Plants">
      {isHost && <NewPlants />}
      {listings.map(plant => (
        <Plant key={plant.listingId} plant={plant} />
      ))}
    </Section>
  )
}

/** Nobody waits for a plant to be saved before they type the next: its form stays below until it is. */
const NewPlants = () => {
  const [forms, setForms] = useState(() => [nanoid()])
  return forms.map(form => (
    <PlantForm
      key={form}
      onSent={() => setForms(all => (all[0] === form ? [nanoid(), ...all] : all))}
      onSaved={() => setForms(all => all.filter(other => other !== form))}
    />
  ))
}

const Plant = ({ plant }: { plant: LiveListingEvent }) => {
  const { isHost } = useOpenShow()
  const isFree = usePlantState(plant) === 'free'
  return (
    <Row>
      <PlantLine plant={plant} />
      {isHost && <Changes plant={plant} isFree={isFree} />}
    </Row>
  )
}

const Changes = ({ plant, isFree }: { plant: LiveListingEvent; isFree: boolean }) => {
  const { listingId, title = '', price = 0, quantity = 0, isAuction, auctionTimer, shippingSize } = plant
  const { liveId } = useOpenShow()
  const dispatch = useDispatch()
  const [isEdited, setIsEdited] = useState(false)
  const type = isAuction ? 'auction' : 'sell'
  const known = { liveId, listingId, label: title.replace(/ 🌱$/, ''), amount: price, quantity, type } as const
  return (
    <>
      <Control title="Edit" aria-label={`Edit ${title}`} disabled={!isFree} onPress={() => setIsEdited(!isEdited)} />
      <Control
        title="Close"
        aria-label={`Close ${title}`}
        onPress={() => dispatch(closeLiveListing(liveId, listingId))}
      />
      {isEdited && (
        <PlantForm
          isFree={isFree}
          known={{ ...known, auctionTimer, shippingSize }}
          onSaved={() => setIsEdited(false)}
        />
      )}
    </>
  )
}
