/*
 * Holds the text of the site's plain pages as Markdown and lists them in `sitePages` with an id, a
 * title and sometimes a cover. Pictures in the text and covers share bare names, such as
 * `greenhouse`, while links are full paths. Since an id is also the path of its page, renaming one
 * breaks the links that other texts make to it, as with `/contact` and `/help`.
 */
import type { Page } from '../records.ts'

/**
 * Each story is a picture, a heading that links to the article, and a teaser. The carrier page
 * links to `packing-plants` too, so a new path for that article means two edits.
 */
const editorials = `
Stories, care guides and people behind the plants. New every other Friday.

![A plant on its way into a larger pot](repotting)

## [Repotting a new plant](/services/cms/articles/repotting-a-new-plant)

A new plant has had a hard journey. Why patience saves more roots than fresh soil.

![A leaf, half cream and half green](variegation)

## [Variegation explained](/services/cms/articles/variegation-explained)

Chimeric, stable, reverted: what the words in a listing mean for the plant that you get.

![A plant in paper beside its box](packing)

## [How to pack a plant](/services/cms/articles/packing-plants)

Plants travel best when they cannot move. The routine of our most experienced sellers.
`

const gallery = `
Plants at home with the people who grow them. Tag **#fernquill** to be here next month.

![A shelf of hoyas](hoyas)

![Morning light on the window sill](window)

![Anthurium, one week after unfolding](anthurium)

![Three philodendrons, three characters](philodendron)

![The greenhouse in March](greenhouse)

![Monstera, first leaf with windows](monstera)
`

const contact = `
We are plant people too, and we answer within one working day.

## Write to us

- **Orders and shipping:** orders@fernquill.test
- **Selling:** sellers@fernquill.test
- **Everything else:** hello@fernquill.test

Please add the order number if there is one. A photo helps when a plant arrived damaged.

## Post

Fernquill, 2950 Northwest 74th Avenue, Miami, FL 33122

Quick questions are often answered in the [help centre](/help).
`

/**
 * The closing date is left to the listing of the plant, so this text can stay the same from one
 * giveaway to the next.
 */
const giveawayRules = `
No purchase is necessary to enter or to win.

## Who may take part

Everybody who is at least 18 years old, lives in the United States or Canada and has a Fernquill account. One entry a person.

## How it works

- Follow the seller who gives the plant away.
- Add the plant to your wishlist before the closing date in its listing.
- The winner is drawn at random within three days.

## The prize

The plant as pictured, with shipping. It cannot be exchanged for money. We write to the winner by e-mail; without an answer within seven days we draw again.

## Your data

We use your name and address only to send the prize. Our [contact page](/contact) tells you how to reach us.
`

/**
 * The periods named here, such as three days for a report and five days to pay, are plain text
 * that no code fills in. Whoever changes such a rule has to change the words by hand.
 */
const help = `
Short answers to what people ask most.

## My plant arrived damaged

Open the order within three days, choose **Report a problem** and add photos. Your payment is held until this is settled.

## When is my plant shipped?

Sellers ship within 14 days, most of them on the next Monday so that no plant waits in a depot over the weekend. The order shows the tracking link.

## How do offers and auctions work?

An accepted offer and a winning bid are a promise to buy. You then have five days to pay.

## What does selling cost?

Nothing until you sell. The fee is shown before you publish; a seller plan gives you better shipping rates.

## I cannot sign in

Use **Reset password** on the sign-in page. If no e-mail comes, look into the spam folder first.

Still stuck? [Write to us](/contact).
`

/**
 * The two groups of boxes agree with what the rates test expects: a large box is offered ground
 * and priority mail only, without the next-day rate.
 */
const carrier = `
Sellers on Fernquill print their labels in the app, at rates that small shops do not get on their own.

## One day, one price

Boxes of up to 864 cubic inches travel at a flat rate and arrive on the next working day. Larger ones go by ground or priority mail.

## Drop-off

Bring the box to any counter of the carrier, or have it picked up. The order shows where it is.

## Cold and heat

Below 45 °F add a heat pack. Above 90 °F send it early in the week. [How to pack a plant](/services/cms/articles/packing-plants)
`

/**
 * A quarter now and three more, two weeks apart, end after 3 × 2 = 6 weeks, which is the span that
 * the first sentence names.
 */
const payLater = `
Take the plant home now and spread the price over six weeks.

## How it works

- Look for the pink sign on a plant and choose it at checkout.
- Pay a quarter today and the rest in three steps, two weeks apart.
- There is no interest, and no fee when you pay on time.

## If a plant has to go back

Payments stop as soon as the order is canceled, and what you have paid comes back within a few days.
`

/**
 * Makes the page for one community. The id is in lower case while title and text keep the
 * spelling, so `Facebook` gives `community/facebook` and `Fernquill on Facebook`. The blank line
 * in `content` sets the closing sentence apart as a paragraph.
 */
const community = (place: string, text: string) => ({
  id: `community/${place.toLowerCase()}`,
  title: `Fernquill on ${place}`,
  cover: 'greenhouse',
  content: `${text}\n\nThis page stands in for the one on ${place}.`,
})

/** Pages of the web site that menus open, each at its id as a path. */
export const sitePages: readonly Page[] = [
  { id: 'editorials', title: 'Editorials', content: editorials },
  { id: 'gallery', title: 'Gallery', content: gallery },
  { id: 'contact', title: 'Contact', content: contact },
  { id: 'giveaway-rules', title: 'Giveaway rules', content: giveawayRules },
  { id: 'help', title: 'Help centre', content: help },
  { id: 'partners/carrier', title: 'Shipping with Fernquill', cover: 'packing', content: carrier },
  { id: 'partners/pay-later', title: 'Pay in four parts', cover: 'window', content: payLater },
  community('Facebook', 'Swaps, meet-ups and first pictures of new leaves.'),
  community('Reddit', 'Ask anything: 12,000 growers have seen that brown spot before.'),
  community('Instagram', 'One plant a day, grown by people like you.'),
  community('YouTube', 'Repotting, propagating and the recordings of our live shows.'),
]
