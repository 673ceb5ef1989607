import { tabs } from './texts/tabs.ts'
import { language } from './texts/language.ts'
import { wishlist } from './texts/wishlist.ts'
import { notifications } from './texts/notifications.ts'
import { home } from './texts/home.ts'
import { signIn } from './texts/signIn.ts'
import { membership } from './texts/membership.ts'
import { booking } from './texts/booking.ts'
import { cards } from './texts/cards.ts'
import { calendar } from './texts/calendar.ts'
import { listing } from './texts/listing.ts'
import { myListings } from './texts/myListings.ts'
import { myQuickListings } from './texts/myQuickListings.ts'
import { live } from './texts/live.ts'
import { checkout } from './texts/checkout.ts'
import { user } from './texts/user.ts'
import { signUp } from './texts/signUp.ts'
import { messages } from './texts/messages.ts'
import { reviews } from './texts/reviews.ts'
import { faq } from './texts/faq.ts'
import { form } from './texts/form.ts'
import { myFeed } from './texts/myFeed.ts'
import { starVouch } from './texts/starVouch.ts'
import { web } from './texts/web.ts'

export const texts = {
  screen: {
    tabs,
    language,
    wishlist,
    notifications,
    home,
    signIn,
    membership,
    booking,
    cards,
    calendar,
    listing,
    myListings,
    myQuickListings,
    live,
    checkout,
    user,
    signUp,
    messages,
    reviews,
    faq,
    form,
    myFeed,
    starVouch,
    web,
  },
} as const
