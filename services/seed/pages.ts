import type { Page } from '../records.ts'

const terms = `
These terms are the agreement between you and Fernquill when you buy or sell plants in the app or on the website. By using Fernquill you accept them.

## 1. Who may use Fernquill

You must be at least 18 years old and able to enter into a contract. You keep your password to yourself and answer for what happens in your account. One person or company has one account.

## 2. What Fernquill does

Fernquill is a marketplace. Sellers offer their own plants, buyers buy from those sellers, and Fernquill runs the place where they meet: search, payment, shipping labels, messages and live shows. Fernquill does not own the plants and is not a party to the sale.

## 3. Buying

- The price that you see includes the marketplace fee. Shipping is added at checkout.
- An offer that the seller accepts, and a bid that wins an auction, is a promise to buy.
- Your payment is held until you have received the plant or until 14 days after delivery.
- Tell us within 3 days of delivery if a plant arrives dead, damaged or different from its description. Photos of the plant and the box help us to decide quickly.

## 4. Selling

- Show photos of the very plant that you sell, and name its flaws.
- Ship within 14 days, well protected against cold, heat and shaking. After that the order is canceled and the buyer gets the money back.
- Follow the plant health rules of your state and of the country that you ship to.
- Fees are taken from the sale as shown when you publish. Payouts go to the bank account that you have given to our payment partner.

## 5. Auctions

A bid cannot be taken back. When an auction ends below the seller's reserve price, the seller has 5 days to accept the highest bid.

## 6. What is not allowed

No wild-collected or protected plants without papers, no copied photos, no payments outside Fernquill, no insults. We may remove listings and close accounts that break these rules.

## 7. Liability

We run Fernquill with care, but we cannot promise that it is always available or free of errors. Our liability is limited to the fees that you paid in the twelve months before the damage, as far as the law allows.

## 8. Changes

We may change these terms. We tell you in the app at least 30 days before a change takes effect. If you do not agree, you can close your account before that day.
`

const privacy = `
This policy tells you which personal data Fernquill keeps, why, and what you can do about it.

## What we keep

- **Your account:** name, e-mail address, username, and a profile photo if you add one.
- **Your orders:** what you bought or sold, delivery addresses, phone number, messages and reviews.
- **Your interests:** the genera and sellers that you follow, and the plants on your wishlist.
- **Your device:** app version, language and crash reports.

Card and bank details go straight to our payment partner. We only see the brand and the last four digits of a card.

## What we use it for

We use your data to carry out your orders, to show you plants that you may like, to answer your questions, and to keep fraud off the marketplace. With your consent we also send you notifications and a newsletter. You can stop both at any time in your settings.

## Who else sees it

- The other side of an order sees your name and, to ship the plant, your address.
- Carriers and our payment partner get what they need for their part of an order.
- Your username, photo, reviews and public listings are visible to everybody.

We do not sell personal data.

## How long we keep it

We keep account data for as long as you have an account. Records of orders stay for seven years, because tax law asks for it. Everything else is deleted within 30 days after you close your account.

## Your rights

You can see and correct your data in the app. You can also ask us for a copy, or ask us to delete your account, under Settings. We answer within 30 days.

## Contact

Write to privacy@fernquill.test. If you are not content with our answer, you can turn to the data protection authority where you live.
`

const repotting = `
A new plant has had a hard journey. Resist the urge to repot on the first day: most losses in the first month come from too much care, not too little.

## The first week

Unpack the plant, remove wet moss from the leaves and put it in bright shade. Water only when the top of the soil feels dry. A drooping leaf or two is normal.

## When to repot

Wait for the first new leaf. Then choose a pot that is one or two fingers wider than the root ball, with a hole in the bottom.

## The mix

- two parts orchid bark
- one part perlite or pumice
- one part coco coir
- a handful of charcoal

Fill in loosely, tap the pot and water once. After that, let the plant settle for two weeks before you feed it.
`

const packing = `
Plants travel best when they cannot move. This is how our most experienced sellers pack.

## Before packing

Water two days before, not on the day itself. Wet soil is heavy and goes cold quickly.

## The pot

Cover the soil with damp moss and fix it with tape across the pot. Wrap the pot in paper so that nothing spills.

## The leaves

Roll soft paper around each large leaf and fold them upwards. Put the plant into a sleeve, then into a long and narrow box, which also ships at a better rate.

## The weather

Below 45 °F add a heat pack to the lid, never directly on the leaves. Above 90 °F ship early in the week and ask the buyer to be at home.
`

const variegation = `
Half white, half green, and no two leaves alike: variegated plants are the stars of many collections. Here is what the words in a listing mean.

## Chimeric

The plant is built from two kinds of cells. Albo Monsteras are the best-known example. The pattern can change from leaf to leaf, and a stem may turn all green or all white.

## Stable

Thai Constellation carries its pattern in every cell. It comes from the laboratory and keeps its cream-coloured flecks for life.

## Reverted

A stem that grows only green leaves has reverted. Cut back to the last node with a good pattern, and the next shoot often shows colour again.

## Light

White parts do not feed the plant. Give variegated plants more light than their green relatives, but no midday sun.
`

export const pages: readonly Page[] = [
  { id: 'terms', title: 'Terms and Conditions', content: terms.trim() },
  { id: 'privacy', title: 'Privacy Policy', content: privacy.trim() },
  { id: 'repotting-a-new-plant', title: 'Repotting a new plant', cover: 'repotting', content: repotting.trim() },
  { id: 'packing-plants', title: 'How to pack a plant', cover: 'packing', content: packing.trim() },
  { id: 'variegation-explained', title: 'Variegation explained', cover: 'variegation', content: variegation.trim() },
]
