import type { TextKey } from '../../i18n/t.ts'
import { getWebUrl } from '../../navigation/links.ts'
import { settings } from '../../settings.ts'

export interface FaqSection {
  readonly id: number
  /** What the section is about. */
  readonly question: TextKey
  readonly answer: readonly { readonly question: TextKey; readonly paragraphs: readonly TextKey[] }[]
  readonly links?: readonly { readonly title: TextKey; readonly url: string }[]
}

export const faqStaticSections: readonly FaqSection[] = [
  {
    id: 1,
    question: 'screen:faq:Plants',
    answer: [
      { question: 'screen:faq:PlantsWhose', paragraphs: ['screen:faq:PlantsWhoseAnswer'] },
      { question: 'screen:faq:PlantsPhotos', paragraphs: ['screen:faq:PlantsPhotosAnswer'] },
      { question: 'screen:faq:PlantsAsk', paragraphs: ['screen:faq:PlantsAskAnswer'] },
    ],
  },
  {
    id: 2,
    question: 'screen:faq:Orders',
    answer: [
      { question: 'screen:faq:OrdersPay', paragraphs: ['screen:faq:OrdersPayAnswer'] },
      {
        question: 'screen:faq:OrdersOffers',
        paragraphs: ['screen:faq:OrdersOffersAnswer', 'screen:faq:OrdersOffersPromise'],
      },
      { question: 'screen:faq:OrdersPayout', paragraphs: ['screen:faq:OrdersPayoutAnswer'] },
    ],
  },
  {
    id: 3,
    question: 'screen:faq:Returns',
    answer: [
      {
        question: 'screen:faq:ReturnsDamaged',
        paragraphs: ['screen:faq:ReturnsDamagedAnswer', 'screen:faq:ReturnsDamagedMoney'],
      },
      { question: 'screen:faq:ReturnsLost', paragraphs: ['screen:faq:ReturnsLostAnswer'] },
      { question: 'screen:faq:ReturnsMind', paragraphs: ['screen:faq:ReturnsMindAnswer'] },
    ],
  },
  {
    id: 4,
    question: 'screen:faq:Shipping',
    answer: [
      { question: 'screen:faq:ShippingCost', paragraphs: ['screen:faq:ShippingCostAnswer'] },
      { question: 'screen:faq:ShippingTrack', paragraphs: ['screen:faq:ShippingTrackAnswer'] },
      { question: 'screen:faq:ShippingAbroad', paragraphs: ['screen:faq:ShippingAbroadAnswer'] },
    ],
  },
  {
    id: 5,
    question: 'screen:faq:Contact',
    answer: [
      { question: 'screen:faq:ContactSeller', paragraphs: ['screen:faq:ContactSellerAnswer'] },
      { question: 'screen:faq:ContactUs', paragraphs: ['screen:faq:ContactUsAnswer'] },
    ],
    links: [
      { title: 'screen:faq:ContactPage', url: getWebUrl('/contact') },
      { title: 'screen:faq:ContactHelp', url: settings.helpCentreUrl },
    ],
  },
]
