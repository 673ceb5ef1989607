import { type ImagesData, initiaLImagesData, type NewPhoto, photosOf } from '../photoSet.ts'
import type { Listing } from '../records/records.ts'
import type { ListingValues } from '../selling/listingValues.ts'
import { getTimestamp } from '../time/dateTime.ts'

/** What the form for a show holds. */
export interface ShowFormValues {
  readonly images: ImagesData
  readonly name: string
  readonly description: string
  /** When it begins: ISO-8601, in UTC. */
  readonly date?: string
  readonly canContainVulgarLanguage: boolean
  readonly termsOfService: boolean
}

const isoDate = (time: number) => new Date(time).toISOString()

/** Whoever names no time plans a show for now. */
export const newShow = (now: number): ShowFormValues => ({
  images: initiaLImagesData,
  name: '',
  description: '',
  date: isoDate(now),
  canContainVulgarLanguage: false,
  termsOfService: false,
})

/** As the form shows a show that is there already. `sent` are the photos that this form has sent, by their ids. */
export function enteredShow(
  { title = '', description = '', images, publicData }: Listing,
  sent?: Readonly<Record<string, NewPhoto>>,
): ShowFormValues {
  const { liveDate, liveDateTimestamp, canContainVulgarLanguage = false } = publicData
  const time = getTimestamp(liveDate) ?? liveDateTimestamp
  return {
    images: photosOf(images, sent),
    name: title,
    description,
    date: time === undefined ? undefined : isoDate(time),
    canContainVulgarLanguage,
    termsOfService: true,
  }
}

/** With what a copy begins: its photos are its own, and a time that has passed is of no use to it. */
export function copiedShow(show: Listing, images: ImagesData, now: number): ShowFormValues {
  const entered = enteredShow(show)
  return { ...entered, images, date: isoDate(Math.max(getTimestamp(entered.date) ?? now, now)) }
}

/** What the marketplace keeps of it. */
export const showValuesOf = ({ name, description, date, canContainVulgarLanguage }: ShowFormValues): ListingValues => ({
  title: name.trim(),
  description: description.trim(),
  publicData: {
    ...(date && { liveDate: date, liveDateTimestamp: Date.parse(date) }),
    canContainVulgarLanguage,
  },
})
