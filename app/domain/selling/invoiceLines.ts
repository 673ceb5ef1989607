import { usd } from '../money.ts'
import { type ImagesData, initiaLImagesData } from '../photoSet.ts'
import type { ExtraListing, ListingData } from '../records/listingData.ts'
import type { Listing } from '../records/records.ts'
import type { ListingValues } from './listingValues.ts'
import type { ListingWrite } from './listingWrite.ts'

/** Plants of one kind that somebody bought outside the app. */
export interface InvoiceLine {
  readonly id: string
  /** As typed, the genus first. */
  readonly label: string
  /** What one plant costs, in cents. */
  readonly amount: number
  readonly quantity: number
  /** The buyer, as the seller calls them. */
  readonly groupId: string
  /** An invoice with it was on its way, and may have got there. */
  readonly isSent?: boolean
}

/** Buyer by buyer; their lines in the order in which they were typed, which their ids follow. */
export const sortLines = (lines: readonly InvoiceLine[]) =>
  [...lines].sort((a, b) => inOrder(a.groupId, b.groupId) || inOrder(a.id, b.id))

const inOrder = (a: string, b: string) => Number(a > b) - Number(a < b)

/** What one buyer is to pay for. It has at least one line. */
export interface PendingInvoice {
  /** Of its first line. */
  readonly id: string
  readonly groupId: string
  readonly lines: readonly InvoiceLine[]
  readonly hasFullFeesForSeller: boolean
}

/** One invoice a buyer, in the order in which their names first come up. */
export function groupIntoInvoices(
  lines: readonly InvoiceLine[],
  hasFullFeesForSeller: boolean,
): readonly PendingInvoice[] {
  const buyers = [...new Set(lines.map(({ groupId }) => groupId))]
  return buyers.map(groupId => {
    const its = lines.filter(line => line.groupId === groupId)
    return { id: its[0]!.id, groupId, lines: its, hasFullFeesForSeller }
  })
}

/** How a line is called on the invoice. */
export const getLineTitle = ({ label }: Pick<InvoiceLine, 'label'>) => {
  const [genus, ...rest] = label.split(' ')
  return `${genus} ${rest.join(' ')} 🌱`
}

/** What a listing says of one line. */
function getInvoiceLineValues(line: InvoiceLine, hasFullFeesForSeller: boolean) {
  const [genus = '', ...species] = line.label.split(' ')
  const publicData: ListingData = {
    genus: genus.toLowerCase(),
    species: species.join(' '),
    hybrid: 'no',
    rooted: 'no',
    type: 'sell',
    hasFullFeesForSeller,
    canMakeOffers: true,
    variegation: 'no',
    plantType: 'plant',
    importedRecently: 'no',
  }
  return { title: getLineTitle(line), description: '', quantity: line.quantity, price: usd(line.amount), publicData }
}

/** An invoice is a private listing of its first line, which names the others. `more` is what its shipping adds. */
export function getInvoiceWrite(
  { groupId, lines, hasFullFeesForSeller }: PendingInvoice,
  more: ListingValues,
  // An earlier try may have left others in its draft.
  imagesData: ImagesData = initiaLImagesData,
): ListingWrite {
  const [first, ...others] = lines.map(line => getInvoiceLineValues(line, hasFullFeesForSeller))
  const { title, price, quantity, publicData } = first!
  const extraListings = others.map((line): ExtraListing => ({
    genus: line.publicData.genus,
    species: line.publicData.species,
    ...line,
  }))
  const lineIds = lines.map(({ id }) => id)
  return {
    formId: lineIds.join(),
    values: {
      title,
      price,
      ...more,
      publicData: {
        ...publicData,
        isPrivate: true,
        isQuickSell: true,
        groupId,
        extraListings,
        ...more.publicData,
      },
      privateData: { lineIds, ...more.privateData },
    },
    imagesData,
    stockUpdate: { oldTotal: null, newTotal: quantity },
  }
}

/** The ids of the lines for which this listing is the invoice. A closed one bills nobody. */
export const billedBy = ({ state, privateData }: Pick<Partial<Listing>, 'state' | 'privateData'>) =>
  state === 'closed' ? [] : (privateData?.lineIds ?? [])
