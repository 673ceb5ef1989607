/*
 * Picks a yup schema for a listing from its mode, its type, its seller and the time. The schemas
 * are put together from shared pieces, and the two larger ones are memoized, so that checking a
 * form again need not build them anew. A published auction is settled first, with a schema that
 * leaves out photos, price, end and shipping.
 */
import { weakMapMemoize } from '@reduxjs/toolkit'
import { shippingRules, termsRule } from '../../components/selling/shipping/shippingRules.ts'
import { dollarsAndCents } from '../../components/ui/form/fieldRules.ts'
import { now } from '../../device/clock'
import type { MyUser } from '../../domain/records/records.ts'
import { yup } from '../../domain/schema.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import type { EditorMode } from '../../domain/selling/listingStart.ts'
import { getTimestamp } from '../../domain/time/dateTime.ts'
import { getIsMember } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'

/**
 * Trimmed before it is required, so a name of one space counts as missing.
 */
const text = yup.string().trim().required(t('screen:form:RequiredField'))
/** Nobody sells for less than half a dollar. */
const amount = dollarsAndCents(50)

const plant = { genus: text, tradeName: text, termsOfService: termsRule }
const images = yup.object().images(t('screen:listing:ValidImages'))

const stockOf = (least: number) =>
  yup.number().required(t('screen:form:RequiredField')).min(least, t('screen:listing:EditListingPriceStepStockTooLow'))
/**
 * A published listing can be sold out and still be corrected, but none goes on sale with a stock
 * of 0.
 */
const stocks = { published: stockOf(0), unpublished: stockOf(1) }

/**
 * The second test fails for whatever date is there: the choice between the two is made in
 * listingRules, by the clock.
 */
const end = { open: text, over: text.test({ message: t('screen:listing:AuctionEndIsOver'), test: () => false }) }

/** Once an auction is published, only what is said of its plant can change. */
const frozen = yup.object(plant)
/**
 * The cache goes by the identity of the shipping rules, so it helps only when shippingRules
 * returns the same object again.
 */
const sale = weakMapMemoize((state: keyof typeof stocks, shipping: ReturnType<typeof shippingRules>) =>
  yup.object({ ...plant, images, price: amount, stock: stocks[state], ...shipping }),
)
/**
 * For a non-member the spread of false adds nothing, and a reserve price is not checked.
 */
const auction = weakMapMemoize(
  (state: keyof typeof end, isMember: boolean, shipping: ReturnType<typeof shippingRules>) =>
    yup.object({
      ...plant,
      images,
      price: amount,
      auctionDate: end[state],
      ...(isMember && { reservePrice: amount }),
      ...shipping,
    }),
)

type Rated = Pick<MyUser, 'privateData' | 'metadata'>

/** What has to be there before a listing is published, or a published one changed. Drafts are saved as they are. */
export const listingRules = (mode: EditorMode, seller: Rated) => (values: ListingFormValues) => {
  const isPublished = mode === 'published'
  const isAuction = values.type === 'auction'
  if (isPublished && isAuction) return frozen
  const shipping = shippingRules(values, Boolean(seller.metadata?.canUploadOutdoorUs))
  if (!isAuction) return sale(isPublished ? 'published' : 'unpublished', shipping)
  // A missing end counts as Infinity and so as not over, which leaves it to the required rule to
  // report. An end equal to the present moment is over.
  const isOver = (getTimestamp(values.auctionDate) ?? Infinity) <= now()
  return auction(isOver ? 'over' : 'open', getIsMember(seller), shipping)
}
